<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="jungle" tilewidth="240" tileheight="182" tilecount="43" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="jungle_shallows">
    <image source="../art/svg/jungle/tile_shallows.svg" width="240" height="120"/>
  </tile>
  <tile id="1" type="jungle_surf_0">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_surf_0.svg" width="108" height="56"/>
  </tile>
  <tile id="2" type="jungle_sand_0">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_sand_0.svg" width="76" height="40"/>
  </tile>
  <tile id="3" type="jungle_surf_1">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_surf_1.svg" width="128" height="66"/>
  </tile>
  <tile id="4" type="jungle_sand_1">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_sand_1.svg" width="96" height="50"/>
  </tile>
  <tile id="5" type="jungle_surf_2">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_surf_2.svg" width="148" height="76"/>
  </tile>
  <tile id="6" type="jungle_sand_2">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_sand_2.svg" width="116" height="60"/>
  </tile>
  <tile id="7" type="jungle_surf_3">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_surf_3.svg" width="168" height="86"/>
  </tile>
  <tile id="8" type="jungle_sand_3">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_sand_3.svg" width="136" height="70"/>
  </tile>
  <tile id="9" type="jungle_surf_4">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_surf_4.svg" width="188" height="96"/>
  </tile>
  <tile id="10" type="jungle_sand_4">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_sand_4.svg" width="156" height="80"/>
  </tile>
  <tile id="11" type="jungle_foam">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_foam.svg" width="112" height="60"/>
  </tile>
  <tile id="12" type="jungle_grass">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_grass.svg" width="104" height="56"/>
  </tile>
  <tile id="13" type="jungle_bank_a">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_bank_a.svg" width="104" height="83"/>
  </tile>
  <tile id="14" type="jungle_cliff_a">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_cliff_a.svg" width="104" height="114"/>
  </tile>
  <tile id="15" type="jungle_wall_a">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/jungle/tile_wall_a.svg" width="104" height="182"/>
  </tile>
  <tile id="16" type="jungle_peak_a">
    <properties><property name="height" type="int" value="4"/></properties>
    <image source="../art/svg/jungle/tile_peak_a.svg" width="104" height="140"/>
  </tile>
  <tile id="17" type="jungle_bank_b">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_bank_b.svg" width="104" height="83"/>
  </tile>
  <tile id="18" type="jungle_cliff_b">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_cliff_b.svg" width="104" height="114"/>
  </tile>
  <tile id="19" type="jungle_wall_b">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/jungle/tile_wall_b.svg" width="104" height="182"/>
  </tile>
  <tile id="20" type="jungle_peak_b">
    <properties><property name="height" type="int" value="4"/></properties>
    <image source="../art/svg/jungle/tile_peak_b.svg" width="104" height="140"/>
  </tile>
  <tile id="21" type="jungle_bank_c">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_bank_c.svg" width="104" height="83"/>
  </tile>
  <tile id="22" type="jungle_cliff_c">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_cliff_c.svg" width="104" height="114"/>
  </tile>
  <tile id="23" type="jungle_wall_c">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/jungle/tile_wall_c.svg" width="104" height="182"/>
  </tile>
  <tile id="24" type="jungle_peak_c">
    <properties><property name="height" type="int" value="4"/></properties>
    <image source="../art/svg/jungle/tile_peak_c.svg" width="104" height="140"/>
  </tile>
  <tile id="25" type="jungle_upland">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/jungle/tile_upland.svg" width="104" height="56"/>
  </tile>
  <tile id="26" type="jungle_summit">
    <properties><property name="height" type="int" value="4"/></properties>
    <image source="../art/svg/jungle/tile_summit.svg" width="104" height="56"/>
  </tile>
  <tile id="27" type="jungle_turf">
    <image source="../art/svg/jungle/tile_turf.svg" width="84" height="44"/>
  </tile>
  <tile id="28" type="jungle_upland_turf">
    <image source="../art/svg/jungle/tile_upland_turf.svg" width="84" height="44"/>
  </tile>
  <tile id="29" type="jungle_summit_turf">
    <image source="../art/svg/jungle/tile_summit_turf.svg" width="84" height="44"/>
  </tile>
  <tile id="30" type="jungle_sandbar">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_sandbar.svg" width="104" height="73"/>
  </tile>
  <tile id="31" type="jungle_meadow">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_meadow.svg" width="104" height="75"/>
  </tile>
  <tile id="32" type="jungle_shade">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_shade.svg" width="120" height="60"/>
  </tile>
  <tile id="33" type="jungle_sun">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/jungle/tile_sun.svg" width="120" height="60"/>
  </tile>
  <tile id="34" type="jungle_trail">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/jungle/tile_trail.svg" width="112" height="60"/>
  </tile>
  <tile id="35" type="jungle_tuft">
    <image source="../art/svg/jungle/tile_tuft.svg" width="64" height="40"/>
  </tile>
  <tile id="36" type="jungle_leaves">
    <image source="../art/svg/jungle/tile_leaves.svg" width="64" height="40"/>
  </tile>
  <tile id="37" type="jungle_flowers_red">
    <image source="../art/svg/jungle/tile_flowers_red.svg" width="64" height="40"/>
  </tile>
  <tile id="38" type="jungle_flowers_white">
    <image source="../art/svg/jungle/tile_flowers_white.svg" width="64" height="40"/>
  </tile>
  <tile id="39" type="jungle_flowers_violet">
    <image source="../art/svg/jungle/tile_flowers_violet.svg" width="64" height="40"/>
  </tile>
  <tile id="40" type="jungle_pebbles">
    <image source="../art/svg/jungle/tile_pebbles.svg" width="64" height="32"/>
  </tile>
  <tile id="41" type="jungle_shells">
    <image source="../art/svg/jungle/tile_shells.svg" width="64" height="32"/>
  </tile>
  <tile id="42" type="jungle_slabs">
    <image source="../art/svg/jungle/tile_slabs.svg" width="64" height="36"/>
  </tile>
</tileset>
