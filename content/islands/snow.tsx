<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="snow" tilewidth="144" tileheight="130" tilecount="19" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="snow_shelf">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/snow/tile_shelf.svg" width="138" height="70"/>
  </tile>
  <tile id="1" type="snow_bay">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/snow/tile_bay.svg" width="126" height="64"/>
  </tile>
  <tile id="2" type="snow_surf">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/snow/tile_surf.svg" width="138" height="70"/>
  </tile>
  <tile id="3" type="snow_floe_a">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/snow/tile_floe_a.svg" width="124" height="98"/>
  </tile>
  <tile id="4" type="snow_floe_b">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/snow/tile_floe_b.svg" width="124" height="98"/>
  </tile>
  <tile id="5" type="snow_cliff_a">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/snow/tile_cliff_a.svg" width="124" height="130"/>
  </tile>
  <tile id="6" type="snow_cliff_b">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/snow/tile_cliff_b.svg" width="124" height="130"/>
  </tile>
  <tile id="7" type="snow_cliff_c">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/snow/tile_cliff_c.svg" width="124" height="130"/>
  </tile>
  <tile id="8" type="snow_floe_flat">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/snow/tile_floe_flat.svg" width="72" height="36"/>
  </tile>
  <tile id="9" type="snow_snow_flat">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/snow/tile_snow_flat.svg" width="72" height="36"/>
  </tile>
  <tile id="10" type="snow_hollow">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/snow/tile_hollow.svg" width="94" height="48"/>
  </tile>
  <tile id="11" type="snow_drift">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/snow/tile_drift.svg" width="88" height="52"/>
  </tile>
  <tile id="12" type="snow_trail">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/snow/tile_trail.svg" width="74" height="38"/>
  </tile>
  <tile id="13" type="snow_bank">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/snow/tile_bank.svg" width="116" height="60"/>
  </tile>
  <tile id="14" type="snow_pool">
    <properties><property name="height" type="int" value="4"/></properties>
    <image source="../art/svg/snow/tile_pool.svg" width="92" height="48"/>
  </tile>
  <tile id="15" type="snow_tracks">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/snow/tile_tracks.svg" width="64" height="32"/>
  </tile>
  <tile id="16" type="snow_glints">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/snow/tile_glints.svg" width="64" height="32"/>
  </tile>
  <tile id="17" type="snow_cracks">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/snow/tile_cracks.svg" width="64" height="32"/>
  </tile>
  <tile id="18" type="snow_stalks">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/snow/tile_stalks.svg" width="64" height="32"/>
  </tile>
</tileset>
