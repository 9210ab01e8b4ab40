#include "runtime/drawing/ParticleEffect.h"

#include "runtime/scene/Template.h"
#include "tests/support/RunTest.h"

namespace {
struct ParticleEffectTest : RunTest {
    ParticleEffectTest() {
        Content::SetFolders({folder, Paths::GeneratedContent()});
        Files::Write(folder / "templates/Fall.xml", R"(<template>
            <object name="Chips">
                <ParticleEffect sprites="World/chip" playOnEnable="false" burst="5" rate="0" duration="0.2" life="0.5,0.5"/>
                <object name="Dust"><ParticleEffect sprites="World/puff" playOnEnable="false" rate="30" duration="1" life="0.3,0.3"/></object>
            </object>
        </template>)");
        chips = Instantiate(Template::Load("Fall"))->Get<ParticleEffect>();
        dust = chips->Object().Child(0).Get<ParticleEffect>();
    }
    Handle<ParticleEffect> chips, dust;
};

TEST_F(ParticleEffectTest, PlayRunsOnceIncludingChildEffects) {
    Play(100ms);
    EXPECT_FALSE(chips->IsAlive());
    chips->Play();
    Play(300ms);
    EXPECT_FALSE(chips->IsPlaying());
    EXPECT_TRUE(chips->IsAlive()) << "existing particles live until their time is over";
    EXPECT_TRUE(dust->IsPlaying());
    Play(1200ms);
    EXPECT_FALSE(chips->IsAlive());
    EXPECT_FALSE(dust->IsAlive());
}

TEST_F(ParticleEffectTest, PausedEffectContinuesWhereItStopped) {
    chips->Play();
    Play(100ms);
    chips->Pause();
    Play(5s);
    EXPECT_TRUE(chips->IsAlive());
    chips->Play();
    Play(200ms);
    EXPECT_TRUE(chips->IsAlive());
    chips->Stop();
    chips->Clear();
    EXPECT_FALSE(chips->IsAlive());
    EXPECT_FALSE(dust->IsAlive());
}
}
