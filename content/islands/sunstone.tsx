<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="sunstone" tilewidth="264" tileheight="156" tilecount="52" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="sunstone_shallows">
    <image source="../art/svg/sunstone/tile_shallows.svg" width="264" height="132"/>
  </tile>
  <tile id="1" type="sunstone_pond">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/sunstone/tile_pond.svg" width="172" height="86"/>
  </tile>
  <tile id="2" type="sunstone_turf_0">
    <image source="../art/svg/sunstone/tile_turf_0.svg" width="60" height="32"/>
  </tile>
  <tile id="3" type="sunstone_turf_1">
    <image source="../art/svg/sunstone/tile_turf_1.svg" width="76" height="40"/>
  </tile>
  <tile id="4" type="sunstone_turf_2">
    <image source="../art/svg/sunstone/tile_turf_2.svg" width="90" height="46"/>
  </tile>
  <tile id="5" type="sunstone_turf_3">
    <image source="../art/svg/sunstone/tile_turf_3.svg" width="104" height="54"/>
  </tile>
  <tile id="6" type="sunstone_turf_4">
    <image source="../art/svg/sunstone/tile_turf_4.svg" width="118" height="60"/>
  </tile>
  <tile id="7" type="sunstone_turf_5">
    <image source="../art/svg/sunstone/tile_turf_5.svg" width="130" height="68"/>
  </tile>
  <tile id="8" type="sunstone_turf_6">
    <image source="../art/svg/sunstone/tile_turf_6.svg" width="144" height="74"/>
  </tile>
  <tile id="9" type="sunstone_turf_7">
    <image source="../art/svg/sunstone/tile_turf_7.svg" width="158" height="80"/>
  </tile>
  <tile id="10" type="sunstone_bank_0">
    <image source="../art/svg/sunstone/tile_bank_0.svg" width="76" height="61"/>
  </tile>
  <tile id="11" type="sunstone_cliff_0">
    <image source="../art/svg/sunstone/tile_cliff_0.svg" width="76" height="82"/>
  </tile>
  <tile id="12" type="sunstone_bank_1">
    <image source="../art/svg/sunstone/tile_bank_1.svg" width="92" height="69"/>
  </tile>
  <tile id="13" type="sunstone_bank_2">
    <image source="../art/svg/sunstone/tile_bank_2.svg" width="106" height="75"/>
  </tile>
  <tile id="14" type="sunstone_cliff_2">
    <image source="../art/svg/sunstone/tile_cliff_2.svg" width="106" height="96"/>
  </tile>
  <tile id="15" type="sunstone_bank_3">
    <image source="../art/svg/sunstone/tile_bank_3.svg" width="120" height="83"/>
  </tile>
  <tile id="16" type="sunstone_bank_4">
    <image source="../art/svg/sunstone/tile_bank_4.svg" width="134" height="89"/>
  </tile>
  <tile id="17" type="sunstone_cliff_4">
    <image source="../art/svg/sunstone/tile_cliff_4.svg" width="134" height="110"/>
  </tile>
  <tile id="18" type="sunstone_bank_5">
    <image source="../art/svg/sunstone/tile_bank_5.svg" width="146" height="97"/>
  </tile>
  <tile id="19" type="sunstone_bank_6">
    <image source="../art/svg/sunstone/tile_bank_6.svg" width="160" height="103"/>
  </tile>
  <tile id="20" type="sunstone_cliff_6">
    <image source="../art/svg/sunstone/tile_cliff_6.svg" width="160" height="124"/>
  </tile>
  <tile id="21" type="sunstone_bank_7">
    <image source="../art/svg/sunstone/tile_bank_7.svg" width="174" height="109"/>
  </tile>
  <tile id="22" type="sunstone_cliff_7">
    <image source="../art/svg/sunstone/tile_cliff_7.svg" width="174" height="130"/>
  </tile>
  <tile id="23" type="sunstone_light">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/sunstone/tile_light.svg" width="160" height="80"/>
  </tile>
  <tile id="24" type="sunstone_ochre">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/sunstone/tile_ochre.svg" width="160" height="80"/>
  </tile>
  <tile id="25" type="sunstone_dry_grass">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/sunstone/tile_dry_grass.svg" width="144" height="72"/>
  </tile>
  <tile id="26" type="sunstone_oasis">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/sunstone/tile_oasis.svg" width="136" height="68"/>
  </tile>
  <tile id="27" type="sunstone_oasis_rim">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/sunstone/tile_oasis_rim.svg" width="104" height="52"/>
  </tile>
  <tile id="28" type="sunstone_mesa_growth_a">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/sunstone/tile_mesa_growth_a.svg" width="64" height="40"/>
  </tile>
  <tile id="29" type="sunstone_mesa_growth_b">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/sunstone/tile_mesa_growth_b.svg" width="64" height="40"/>
  </tile>
  <tile id="30" type="sunstone_mesa_a">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/sunstone/tile_mesa_a.svg" width="104" height="146"/>
  </tile>
  <tile id="31" type="sunstone_mesa_b">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/sunstone/tile_mesa_b.svg" width="112" height="150"/>
  </tile>
  <tile id="32" type="sunstone_mesa_c">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/sunstone/tile_mesa_c.svg" width="124" height="156"/>
  </tile>
  <tile id="33" type="sunstone_mesa_top">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/sunstone/tile_mesa_top.svg" width="88" height="46"/>
  </tile>
  <tile id="34" type="sunstone_butte_growth_a">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/sunstone/tile_butte_growth_a.svg" width="64" height="40"/>
  </tile>
  <tile id="35" type="sunstone_butte_a">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/sunstone/tile_butte_a.svg" width="104" height="122"/>
  </tile>
  <tile id="36" type="sunstone_butte_b">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/sunstone/tile_butte_b.svg" width="112" height="126"/>
  </tile>
  <tile id="37" type="sunstone_butte_c">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/sunstone/tile_butte_c.svg" width="124" height="132"/>
  </tile>
  <tile id="38" type="sunstone_butte_top">
    <properties><property name="height" type="int" value="6"/></properties>
    <image source="../art/svg/sunstone/tile_butte_top.svg" width="88" height="46"/>
  </tile>
  <tile id="39" type="sunstone_marigolds_a">
    <image source="../art/svg/sunstone/tile_marigolds_a.svg" width="64" height="40"/>
  </tile>
  <tile id="40" type="sunstone_marigolds_b">
    <image source="../art/svg/sunstone/tile_marigolds_b.svg" width="64" height="40"/>
  </tile>
  <tile id="41" type="sunstone_jasmine_a">
    <image source="../art/svg/sunstone/tile_jasmine_a.svg" width="64" height="40"/>
  </tile>
  <tile id="42" type="sunstone_jasmine_b">
    <image source="../art/svg/sunstone/tile_jasmine_b.svg" width="64" height="40"/>
  </tile>
  <tile id="43" type="sunstone_tuft_a">
    <image source="../art/svg/sunstone/tile_tuft_a.svg" width="64" height="40"/>
  </tile>
  <tile id="44" type="sunstone_tuft_b">
    <image source="../art/svg/sunstone/tile_tuft_b.svg" width="64" height="40"/>
  </tile>
  <tile id="45" type="sunstone_straw_a">
    <image source="../art/svg/sunstone/tile_straw_a.svg" width="64" height="40"/>
  </tile>
  <tile id="46" type="sunstone_straw_b">
    <image source="../art/svg/sunstone/tile_straw_b.svg" width="64" height="40"/>
  </tile>
  <tile id="47" type="sunstone_dune_a">
    <image source="../art/svg/sunstone/tile_dune_a.svg" width="160" height="64"/>
  </tile>
  <tile id="48" type="sunstone_dune_b">
    <image source="../art/svg/sunstone/tile_dune_b.svg" width="126" height="64"/>
  </tile>
  <tile id="49" type="sunstone_paving_a">
    <image source="../art/svg/sunstone/tile_paving_a.svg" width="68" height="38"/>
  </tile>
  <tile id="50" type="sunstone_paving_b">
    <image source="../art/svg/sunstone/tile_paving_b.svg" width="68" height="38"/>
  </tile>
  <tile id="51" type="sunstone_chips">
    <image source="../art/svg/sunstone/tile_chips.svg" width="64" height="32"/>
  </tile>
</tileset>
