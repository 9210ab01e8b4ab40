<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="cove" tilewidth="144" tileheight="130" tilecount="18" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="cove_shelf">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/cove/tile_shelf.svg" width="138" height="70"/>
  </tile>
  <tile id="1" type="cove_bay">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/cove/tile_bay.svg" width="126" height="64"/>
  </tile>
  <tile id="2" type="cove_surf">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/cove/tile_surf.svg" width="144" height="74"/>
  </tile>
  <tile id="3" type="cove_sand">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/cove/tile_sand.svg" width="116" height="66"/>
  </tile>
  <tile id="4" type="cove_sand_flat">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/cove/tile_sand_flat.svg" width="72" height="36"/>
  </tile>
  <tile id="5" type="cove_cliff_a">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/cove/tile_cliff_a.svg" width="124" height="130"/>
  </tile>
  <tile id="6" type="cove_cliff_b">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/cove/tile_cliff_b.svg" width="124" height="130"/>
  </tile>
  <tile id="7" type="cove_cliff_c">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/cove/tile_cliff_c.svg" width="124" height="130"/>
  </tile>
  <tile id="8" type="cove_grass_flat">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/cove/tile_grass_flat.svg" width="72" height="36"/>
  </tile>
  <tile id="9" type="cove_dune">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/cove/tile_dune.svg" width="94" height="48"/>
  </tile>
  <tile id="10" type="cove_lawn">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/cove/tile_lawn.svg" width="94" height="48"/>
  </tile>
  <tile id="11" type="cove_thicket">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/cove/tile_thicket.svg" width="94" height="48"/>
  </tile>
  <tile id="12" type="cove_scrub">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/cove/tile_scrub.svg" width="88" height="46"/>
  </tile>
  <tile id="13" type="cove_trail">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/cove/tile_trail.svg" width="76" height="40"/>
  </tile>
  <tile id="14" type="cove_bank">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/cove/tile_bank.svg" width="116" height="60"/>
  </tile>
  <tile id="16" type="cove_ripples">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/cove/tile_ripples.svg" width="64" height="32"/>
  </tile>
  <tile id="17" type="cove_starfish">
    <properties><property name="height" type="int" value="0"/></properties>
    <image source="../art/svg/cove/tile_starfish.svg" width="64" height="32"/>
  </tile>
  <tile id="18" type="cove_planks">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/cove/tile_planks.svg" width="66" height="34"/>
  </tile>
</tileset>
