<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="shore" tilewidth="206" tileheight="110" tilecount="40" columns="0">
  <grid orientation="isometric" width="64" height="32"/>
  <tile id="0" type="shore_beach_0">
    <image source="../art/svg/shore/tile_beach_0.svg" width="60" height="32"/>
  </tile>
  <tile id="1" type="shore_beach_1">
    <image source="../art/svg/shore/tile_beach_1.svg" width="76" height="40"/>
  </tile>
  <tile id="2" type="shore_beach_2">
    <image source="../art/svg/shore/tile_beach_2.svg" width="90" height="46"/>
  </tile>
  <tile id="3" type="shore_beach_3">
    <image source="../art/svg/shore/tile_beach_3.svg" width="104" height="54"/>
  </tile>
  <tile id="4" type="shore_beach_4">
    <image source="../art/svg/shore/tile_beach_4.svg" width="118" height="60"/>
  </tile>
  <tile id="5" type="shore_beach_5">
    <image source="../art/svg/shore/tile_beach_5.svg" width="130" height="68"/>
  </tile>
  <tile id="6" type="shore_beach_6">
    <image source="../art/svg/shore/tile_beach_6.svg" width="144" height="74"/>
  </tile>
  <tile id="7" type="shore_beach_7">
    <image source="../art/svg/shore/tile_beach_7.svg" width="158" height="80"/>
  </tile>
  <tile id="8" type="shore_surf_0">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_0.svg" width="108" height="62"/>
  </tile>
  <tile id="9" type="shore_surf_1">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_1.svg" width="124" height="70"/>
  </tile>
  <tile id="10" type="shore_surf_2">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_2.svg" width="138" height="76"/>
  </tile>
  <tile id="11" type="shore_surf_3">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_3.svg" width="152" height="84"/>
  </tile>
  <tile id="12" type="shore_surf_4">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_4.svg" width="166" height="90"/>
  </tile>
  <tile id="13" type="shore_surf_5">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_5.svg" width="178" height="98"/>
  </tile>
  <tile id="14" type="shore_surf_6">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_6.svg" width="192" height="104"/>
  </tile>
  <tile id="15" type="shore_surf_7">
    <properties><property name="height" type="int" value="2"/></properties>
    <image source="../art/svg/shore/tile_surf_7.svg" width="206" height="110"/>
  </tile>
  <tile id="16" type="shore_trail_e">
    <image source="../art/svg/shore/tile_trail_e.svg" width="112" height="60"/>
  </tile>
  <tile id="17" type="shore_trail_n">
    <image source="../art/svg/shore/tile_trail_n.svg" width="112" height="60"/>
  </tile>
  <tile id="18" type="shore_trail_w">
    <image source="../art/svg/shore/tile_trail_w.svg" width="112" height="60"/>
  </tile>
  <tile id="19" type="shore_trail_s">
    <image source="../art/svg/shore/tile_trail_s.svg" width="112" height="60"/>
  </tile>
  <tile id="20" type="shore_trail_ew2">
    <image source="../art/svg/shore/tile_trail_ew2.svg" width="112" height="60"/>
  </tile>
  <tile id="21" type="shore_trail_ew3">
    <image source="../art/svg/shore/tile_trail_ew3.svg" width="112" height="60"/>
  </tile>
  <tile id="22" type="shore_trail_ns2">
    <image source="../art/svg/shore/tile_trail_ns2.svg" width="112" height="60"/>
  </tile>
  <tile id="23" type="shore_trail_ns3">
    <image source="../art/svg/shore/tile_trail_ns3.svg" width="112" height="60"/>
  </tile>
  <tile id="24" type="shore_trail_en">
    <image source="../art/svg/shore/tile_trail_en.svg" width="112" height="60"/>
  </tile>
  <tile id="25" type="shore_trail_ew">
    <image source="../art/svg/shore/tile_trail_ew.svg" width="112" height="60"/>
  </tile>
  <tile id="26" type="shore_trail_es">
    <image source="../art/svg/shore/tile_trail_es.svg" width="112" height="60"/>
  </tile>
  <tile id="27" type="shore_trail_nw">
    <image source="../art/svg/shore/tile_trail_nw.svg" width="112" height="60"/>
  </tile>
  <tile id="28" type="shore_trail_ns">
    <image source="../art/svg/shore/tile_trail_ns.svg" width="112" height="60"/>
  </tile>
  <tile id="29" type="shore_trail_ws">
    <image source="../art/svg/shore/tile_trail_ws.svg" width="112" height="60"/>
  </tile>
  <tile id="30" type="shore_trail_enx">
    <image source="../art/svg/shore/tile_trail_enx.svg" width="112" height="60"/>
  </tile>
  <tile id="31" type="shore_trail_esx">
    <image source="../art/svg/shore/tile_trail_esx.svg" width="112" height="60"/>
  </tile>
  <tile id="32" type="shore_trail_nwx">
    <image source="../art/svg/shore/tile_trail_nwx.svg" width="112" height="60"/>
  </tile>
  <tile id="33" type="shore_trail_wsx">
    <image source="../art/svg/shore/tile_trail_wsx.svg" width="112" height="60"/>
  </tile>
  <tile id="34" type="shore_trail_enw">
    <image source="../art/svg/shore/tile_trail_enw.svg" width="112" height="60"/>
  </tile>
  <tile id="35" type="shore_trail_ens">
    <image source="../art/svg/shore/tile_trail_ens.svg" width="112" height="60"/>
  </tile>
  <tile id="36" type="shore_trail_ews">
    <image source="../art/svg/shore/tile_trail_ews.svg" width="112" height="60"/>
  </tile>
  <tile id="37" type="shore_trail_nws">
    <image source="../art/svg/shore/tile_trail_nws.svg" width="112" height="60"/>
  </tile>
  <tile id="38" type="shore_starfish">
    <image source="../art/svg/shore/tile_starfish.svg" width="64" height="32"/>
  </tile>
  <tile id="39" type="shore_ripples">
    <image source="../art/svg/shore/tile_ripples.svg" width="64" height="32"/>
  </tile>
</tileset>
