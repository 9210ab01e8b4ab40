// Reads scenes and templates. The XML mirrors the object tree:
//
//     <template>
//         <object name="Shop" template="kit/Panel" active="false">
//             <Popup/>
//             <object name="Title/Text"><Text key="shop_title"/></object>         part of kit/Panel: only changed
//             <object name="Buy" anchors="bottom" position="0,40" size="200,64">  new
//                 <Button><on event="onClick" target="#Shop" do="OnClickBuy" with="m_21"/></Button>
//             </object>
//         </object>
//     </template>
//
// Attributes of an object: name, tag, active, at (x,y or x,y,z), angle, scale, template. With any of anchors, pivot,
// position and size, it is a UI object. Components are child elements named like their class, with their fields and
// `enabled` as attributes. Lists of records are child elements named like the field. `#name` refers to another object of
// the same file, `@name` to one that is looked up when it is needed (Named.h). Every mistake throws a ContentError with
// file and line.
#pragma once

#include "runtime/scene/SceneObject.h"

class TreeLoader {
public:
    static std::vector<std::unique_ptr<SceneObject>> Load(std::string_view path);
};
