<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="glowcap" tilewidth="240" tileheight="174" tilecount="23" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="glowcap_shallows">
    <image source="../art/svg/glowcap/tile_shallows.svg" width="240" height="120"/>
  </tile>
  <tile id="1" type="glowcap_foam">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/glowcap/tile_foam.svg" width="124" height="68"/>
  </tile>
  <tile id="2" type="glowcap_moss">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/glowcap/tile_moss.svg" width="104" height="56"/>
  </tile>
  <tile id="3" type="glowcap_brink">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/glowcap/tile_brink.svg" width="104" height="56"/>
  </tile>
  <tile id="4" type="glowcap_crag_brink">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/glowcap/tile_crag_brink.svg" width="104" height="56"/>
  </tile>
  <tile id="5" type="glowcap_turf">
    <image source="../art/svg/glowcap/tile_turf.svg" width="84" height="44"/>
  </tile>
  <tile id="6" type="glowcap_crag_top">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/glowcap/tile_crag_top.svg" width="104" height="56"/>
  </tile>
  <tile id="7" type="glowcap_crag_turf">
    <image source="../art/svg/glowcap/tile_crag_turf.svg" width="84" height="44"/>
  </tile>
  <tile id="8" type="glowcap_cliff_a">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/glowcap/tile_cliff_a.svg" width="104" height="154"/>
  </tile>
  <tile id="9" type="glowcap_crag_a">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/glowcap/tile_crag_a.svg" width="104" height="174"/>
  </tile>
  <tile id="10" type="glowcap_cliff_b">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/glowcap/tile_cliff_b.svg" width="104" height="154"/>
  </tile>
  <tile id="11" type="glowcap_crag_b">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/glowcap/tile_crag_b.svg" width="104" height="174"/>
  </tile>
  <tile id="12" type="glowcap_cliff_c">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/glowcap/tile_cliff_c.svg" width="104" height="154"/>
  </tile>
  <tile id="13" type="glowcap_crag_c">
    <properties><property name="height" type="int" value="3"/></properties>
    <image source="../art/svg/glowcap/tile_crag_c.svg" width="104" height="174"/>
  </tile>
  <tile id="14" type="glowcap_shade">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/glowcap/tile_shade.svg" width="120" height="60"/>
  </tile>
  <tile id="15" type="glowcap_teal">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/glowcap/tile_teal.svg" width="120" height="60"/>
  </tile>
  <tile id="16" type="glowcap_violet">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/glowcap/tile_violet.svg" width="120" height="60"/>
  </tile>
  <tile id="17" type="glowcap_trail">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/glowcap/tile_trail.svg" width="112" height="60"/>
  </tile>
  <tile id="18" type="glowcap_tuft">
    <image source="../art/svg/glowcap/tile_tuft.svg" width="64" height="40"/>
  </tile>
  <tile id="19" type="glowcap_caps_cyan">
    <image source="../art/svg/glowcap/tile_caps_cyan.svg" width="64" height="44"/>
  </tile>
  <tile id="20" type="glowcap_caps_pink">
    <image source="../art/svg/glowcap/tile_caps_pink.svg" width="64" height="44"/>
  </tile>
  <tile id="21" type="glowcap_caps_amber">
    <image source="../art/svg/glowcap/tile_caps_amber.svg" width="64" height="44"/>
  </tile>
  <tile id="22" type="glowcap_stones">
    <image source="../art/svg/glowcap/tile_stones.svg" width="64" height="36"/>
  </tile>
</tileset>
