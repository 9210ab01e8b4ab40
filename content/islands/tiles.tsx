<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="tiles" tilewidth="76" tileheight="42" tilecount="23" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="grass">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/tile_grass.svg" width="66" height="42"/>
  </tile>
  <tile id="1" type="grass_b">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/tile_grass_b.svg" width="66" height="42"/>
  </tile>
  <tile id="10" type="sand">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/tile_sand.svg" width="66" height="42"/>
  </tile>
  <tile id="11" type="sand_b">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/tile_sand_b.svg" width="66" height="42"/>
  </tile>
  <tile id="12" type="shallow">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/tile_shallow.svg" width="112" height="58"/>
  </tile>
  <tile id="14" type="path">
    <image source="../art/svg/tile_path.svg" width="74" height="40"/>
  </tile>
  <tile id="15" type="buildable">
    <image source="../art/svg/tile_buildable.svg" width="64" height="32"/>
  </tile>
  <tile id="16" type="flowers_white">
    <image source="../art/svg/tile_flowers_white.svg" width="64" height="32"/>
  </tile>
  <tile id="17" type="flowers_pink">
    <image source="../art/svg/tile_flowers_pink.svg" width="64" height="32"/>
  </tile>
  <tile id="18" type="flowers_yellow">
    <image source="../art/svg/tile_flowers_yellow.svg" width="64" height="32"/>
  </tile>
  <tile id="19" type="tuft">
    <image source="../art/svg/tile_tuft.svg" width="64" height="32"/>
  </tile>
  <tile id="20" type="clover">
    <image source="../art/svg/tile_clover.svg" width="64" height="32"/>
  </tile>
  <tile id="21" type="pebbles">
    <image source="../art/svg/tile_pebbles.svg" width="64" height="32"/>
  </tile>
  <tile id="22" type="shells">
    <image source="../art/svg/tile_shells.svg" width="64" height="32"/>
  </tile>
  <tile id="23" type="reeds">
    <image source="../art/svg/tile_reeds.svg" width="64" height="40"/>
  </tile>
  <tile id="24" type="lilies">
    <image source="../art/svg/tile_lilies.svg" width="64" height="32"/>
  </tile>
  <tile id="25" type="leaves">
    <image source="../art/svg/tile_leaves.svg" width="64" height="32"/>
  </tile>
  <tile id="26" type="zone_0">
    <properties><property name="zone" type="int" value="0"/></properties>
    <image source="../art/svg/tile_zone_0.svg" width="64" height="32"/>
  </tile>
  <tile id="27" type="zone_1">
    <properties><property name="zone" type="int" value="1"/></properties>
    <image source="../art/svg/tile_zone_1.svg" width="64" height="32"/>
  </tile>
  <tile id="28" type="zone_2">
    <properties><property name="zone" type="int" value="2"/></properties>
    <image source="../art/svg/tile_zone_2.svg" width="64" height="32"/>
  </tile>
  <tile id="29" type="zone_3">
    <properties><property name="zone" type="int" value="3"/></properties>
    <image source="../art/svg/tile_zone_3.svg" width="64" height="32"/>
  </tile>
  <tile id="30" type="zone_4">
    <properties><property name="zone" type="int" value="4"/></properties>
    <image source="../art/svg/tile_zone_4.svg" width="64" height="32"/>
  </tile>
  <tile id="31" type="zone_5">
    <properties><property name="zone" type="int" value="5"/></properties>
    <image source="../art/svg/tile_zone_5.svg" width="64" height="32"/>
  </tile>
</tileset>
