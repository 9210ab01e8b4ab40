<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="reef" tilewidth="264" tileheight="148" tilecount="38" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="reef_shallows">
    <image source="../art/svg/reef/tile_shallows.svg" width="264" height="132"/>
  </tile>
  <tile id="1" type="reef_lagoon">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/reef/tile_lagoon.svg" width="236" height="118"/>
  </tile>
  <tile id="2" type="reef_deep">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/reef/tile_deep.svg" width="200" height="100"/>
  </tile>
  <tile id="3" type="reef_turf_0">
    <image source="../art/svg/reef/tile_turf_0.svg" width="60" height="32"/>
  </tile>
  <tile id="4" type="reef_turf_1">
    <image source="../art/svg/reef/tile_turf_1.svg" width="76" height="40"/>
  </tile>
  <tile id="5" type="reef_turf_2">
    <image source="../art/svg/reef/tile_turf_2.svg" width="90" height="46"/>
  </tile>
  <tile id="6" type="reef_turf_3">
    <image source="../art/svg/reef/tile_turf_3.svg" width="104" height="54"/>
  </tile>
  <tile id="7" type="reef_turf_4">
    <image source="../art/svg/reef/tile_turf_4.svg" width="118" height="60"/>
  </tile>
  <tile id="8" type="reef_turf_5">
    <image source="../art/svg/reef/tile_turf_5.svg" width="130" height="68"/>
  </tile>
  <tile id="9" type="reef_turf_6">
    <image source="../art/svg/reef/tile_turf_6.svg" width="144" height="74"/>
  </tile>
  <tile id="10" type="reef_turf_7">
    <image source="../art/svg/reef/tile_turf_7.svg" width="158" height="80"/>
  </tile>
  <tile id="11" type="reef_bank_0">
    <image source="../art/svg/reef/tile_bank_0.svg" width="76" height="57"/>
  </tile>
  <tile id="12" type="reef_bank_1">
    <image source="../art/svg/reef/tile_bank_1.svg" width="92" height="65"/>
  </tile>
  <tile id="13" type="reef_bank_2">
    <image source="../art/svg/reef/tile_bank_2.svg" width="106" height="71"/>
  </tile>
  <tile id="14" type="reef_bank_3">
    <image source="../art/svg/reef/tile_bank_3.svg" width="120" height="79"/>
  </tile>
  <tile id="15" type="reef_bank_4">
    <image source="../art/svg/reef/tile_bank_4.svg" width="134" height="85"/>
  </tile>
  <tile id="16" type="reef_bank_5">
    <image source="../art/svg/reef/tile_bank_5.svg" width="146" height="93"/>
  </tile>
  <tile id="17" type="reef_bank_6">
    <image source="../art/svg/reef/tile_bank_6.svg" width="160" height="99"/>
  </tile>
  <tile id="18" type="reef_bank_7">
    <image source="../art/svg/reef/tile_bank_7.svg" width="174" height="105"/>
  </tile>
  <tile id="19" type="reef_light">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/reef/tile_light.svg" width="144" height="72"/>
  </tile>
  <tile id="20" type="reef_shade">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/reef/tile_shade.svg" width="144" height="72"/>
  </tile>
  <tile id="21" type="reef_stack_growth_a">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/reef/tile_stack_growth_a.svg" width="64" height="40"/>
  </tile>
  <tile id="22" type="reef_stack_growth_b">
    <properties><property name="height" type="int" value="1"/></properties>
    <image source="../art/svg/reef/tile_stack_growth_b.svg" width="64" height="40"/>
  </tile>
  <tile id="23" type="reef_stack_a">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/reef/tile_stack_a.svg" width="104" height="138"/>
  </tile>
  <tile id="24" type="reef_stack_b">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/reef/tile_stack_b.svg" width="112" height="142"/>
  </tile>
  <tile id="25" type="reef_stack_c">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/reef/tile_stack_c.svg" width="124" height="148"/>
  </tile>
  <tile id="26" type="reef_stack_top">
    <properties><property name="height" type="int" value="5"/></properties>
    <image source="../art/svg/reef/tile_stack_top.svg" width="88" height="46"/>
  </tile>
  <tile id="27" type="reef_frangipani_a">
    <image source="../art/svg/reef/tile_frangipani_a.svg" width="64" height="40"/>
  </tile>
  <tile id="28" type="reef_frangipani_b">
    <image source="../art/svg/reef/tile_frangipani_b.svg" width="64" height="40"/>
  </tile>
  <tile id="29" type="reef_thrift_a">
    <image source="../art/svg/reef/tile_thrift_a.svg" width="64" height="40"/>
  </tile>
  <tile id="30" type="reef_thrift_b">
    <image source="../art/svg/reef/tile_thrift_b.svg" width="64" height="40"/>
  </tile>
  <tile id="31" type="reef_tuft_a">
    <image source="../art/svg/reef/tile_tuft_a.svg" width="64" height="40"/>
  </tile>
  <tile id="32" type="reef_tuft_b">
    <image source="../art/svg/reef/tile_tuft_b.svg" width="64" height="40"/>
  </tile>
  <tile id="33" type="reef_corals_a">
    <image source="../art/svg/reef/tile_corals_a.svg" width="110" height="70"/>
  </tile>
  <tile id="34" type="reef_corals_b">
    <image source="../art/svg/reef/tile_corals_b.svg" width="110" height="70"/>
  </tile>
  <tile id="35" type="reef_corals_c">
    <image source="../art/svg/reef/tile_corals_c.svg" width="110" height="70"/>
  </tile>
  <tile id="36" type="reef_shoal">
    <image source="../art/svg/reef/tile_shoal.svg" width="80" height="44"/>
  </tile>
  <tile id="37" type="reef_glints">
    <image source="../art/svg/reef/tile_glints.svg" width="90" height="44"/>
  </tile>
</tileset>
