<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="home" tilewidth="264" tileheight="136" tilecount="53" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="home_shallows">
    <image source="../art/svg/home/tile_shallows.svg" width="264" height="132"/>
  </tile>
  <tile id="1" type="home_pond">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/home/tile_pond.svg" width="172" height="86"/>
  </tile>
  <tile id="2" type="home_turf_0">
    <image source="../art/svg/home/tile_turf_0.svg" width="60" height="32"/>
  </tile>
  <tile id="3" type="home_turf_1">
    <image source="../art/svg/home/tile_turf_1.svg" width="76" height="40"/>
  </tile>
  <tile id="4" type="home_turf_2">
    <image source="../art/svg/home/tile_turf_2.svg" width="90" height="46"/>
  </tile>
  <tile id="5" type="home_turf_3">
    <image source="../art/svg/home/tile_turf_3.svg" width="104" height="54"/>
  </tile>
  <tile id="6" type="home_turf_4">
    <image source="../art/svg/home/tile_turf_4.svg" width="118" height="60"/>
  </tile>
  <tile id="7" type="home_turf_5">
    <image source="../art/svg/home/tile_turf_5.svg" width="130" height="68"/>
  </tile>
  <tile id="8" type="home_turf_6">
    <image source="../art/svg/home/tile_turf_6.svg" width="144" height="74"/>
  </tile>
  <tile id="9" type="home_turf_7">
    <image source="../art/svg/home/tile_turf_7.svg" width="158" height="80"/>
  </tile>
  <tile id="10" type="home_bank_0">
    <image source="../art/svg/home/tile_bank_0.svg" width="76" height="60"/>
  </tile>
  <tile id="11" type="home_cliff_0">
    <image source="../art/svg/home/tile_cliff_0.svg" width="76" height="82"/>
  </tile>
  <tile id="12" type="home_bank_1">
    <image source="../art/svg/home/tile_bank_1.svg" width="92" height="68"/>
  </tile>
  <tile id="13" type="home_cliff_1">
    <image source="../art/svg/home/tile_cliff_1.svg" width="92" height="90"/>
  </tile>
  <tile id="14" type="home_bank_2">
    <image source="../art/svg/home/tile_bank_2.svg" width="106" height="74"/>
  </tile>
  <tile id="15" type="home_cliff_2">
    <image source="../art/svg/home/tile_cliff_2.svg" width="106" height="96"/>
  </tile>
  <tile id="16" type="home_bank_3">
    <image source="../art/svg/home/tile_bank_3.svg" width="120" height="82"/>
  </tile>
  <tile id="17" type="home_cliff_3">
    <image source="../art/svg/home/tile_cliff_3.svg" width="120" height="104"/>
  </tile>
  <tile id="18" type="home_bank_4">
    <image source="../art/svg/home/tile_bank_4.svg" width="134" height="88"/>
  </tile>
  <tile id="19" type="home_cliff_4">
    <image source="../art/svg/home/tile_cliff_4.svg" width="134" height="110"/>
  </tile>
  <tile id="20" type="home_bank_5">
    <image source="../art/svg/home/tile_bank_5.svg" width="146" height="96"/>
  </tile>
  <tile id="21" type="home_cliff_5">
    <image source="../art/svg/home/tile_cliff_5.svg" width="146" height="118"/>
  </tile>
  <tile id="22" type="home_bank_6">
    <image source="../art/svg/home/tile_bank_6.svg" width="160" height="102"/>
  </tile>
  <tile id="23" type="home_cliff_6">
    <image source="../art/svg/home/tile_cliff_6.svg" width="160" height="124"/>
  </tile>
  <tile id="24" type="home_bank_7">
    <image source="../art/svg/home/tile_bank_7.svg" width="174" height="108"/>
  </tile>
  <tile id="25" type="home_cliff_7">
    <image source="../art/svg/home/tile_cliff_7.svg" width="174" height="130"/>
  </tile>
  <tile id="26" type="home_sun">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/home/tile_sun.svg" width="160" height="80"/>
  </tile>
  <tile id="27" type="home_shade">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/home/tile_shade.svg" width="160" height="80"/>
  </tile>
  <tile id="28" type="home_wood">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/home/tile_wood.svg" width="160" height="80"/>
  </tile>
  <tile id="29" type="home_gravel">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/home/tile_gravel.svg" width="160" height="80"/>
  </tile>
  <tile id="30" type="home_moss">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/home/tile_moss.svg" width="160" height="80"/>
  </tile>
  <tile id="31" type="home_hill_growth_a">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/home/tile_hill_growth_a.svg" width="64" height="40"/>
  </tile>
  <tile id="32" type="home_hill_growth_b">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/home/tile_hill_growth_b.svg" width="64" height="40"/>
  </tile>
  <tile id="33" type="home_hill_a">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/home/tile_hill_a.svg" width="104" height="126"/>
  </tile>
  <tile id="34" type="home_hill_b">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/home/tile_hill_b.svg" width="112" height="130"/>
  </tile>
  <tile id="35" type="home_hill_c">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/home/tile_hill_c.svg" width="124" height="136"/>
  </tile>
  <tile id="36" type="home_hill_top">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/home/tile_hill_top.svg" width="88" height="46"/>
  </tile>
  <tile id="37" type="home_crag_a">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/home/tile_crag_a.svg" width="104" height="116"/>
  </tile>
  <tile id="38" type="home_crag_b">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/home/tile_crag_b.svg" width="112" height="120"/>
  </tile>
  <tile id="39" type="home_crag_c">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/home/tile_crag_c.svg" width="124" height="126"/>
  </tile>
  <tile id="40" type="home_crag_top">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/home/tile_crag_top.svg" width="88" height="46"/>
  </tile>
  <tile id="41" type="home_daisies_a">
    <image source="../art/svg/home/tile_daisies_a.svg" width="64" height="40"/>
  </tile>
  <tile id="42" type="home_daisies_b">
    <image source="../art/svg/home/tile_daisies_b.svg" width="64" height="40"/>
  </tile>
  <tile id="43" type="home_buttercups_a">
    <image source="../art/svg/home/tile_buttercups_a.svg" width="64" height="40"/>
  </tile>
  <tile id="44" type="home_buttercups_b">
    <image source="../art/svg/home/tile_buttercups_b.svg" width="64" height="40"/>
  </tile>
  <tile id="45" type="home_poppies_a">
    <image source="../art/svg/home/tile_poppies_a.svg" width="64" height="40"/>
  </tile>
  <tile id="46" type="home_poppies_b">
    <image source="../art/svg/home/tile_poppies_b.svg" width="64" height="40"/>
  </tile>
  <tile id="47" type="home_bluebells_a">
    <image source="../art/svg/home/tile_bluebells_a.svg" width="64" height="40"/>
  </tile>
  <tile id="48" type="home_bluebells_b">
    <image source="../art/svg/home/tile_bluebells_b.svg" width="64" height="40"/>
  </tile>
  <tile id="49" type="home_tuft_a">
    <image source="../art/svg/home/tile_tuft_a.svg" width="64" height="40"/>
  </tile>
  <tile id="50" type="home_tuft_b">
    <image source="../art/svg/home/tile_tuft_b.svg" width="64" height="40"/>
  </tile>
  <tile id="51" type="home_chips">
    <image source="../art/svg/home/tile_chips.svg" width="64" height="32"/>
  </tile>
  <tile id="52" type="home_lawn">
    <image source="../art/svg/home/tile_lawn.svg" width="118" height="60"/>
  </tile>
</tileset>
