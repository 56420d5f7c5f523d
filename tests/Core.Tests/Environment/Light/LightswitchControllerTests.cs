using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

public class LightswitchControllerTests : FrameworkTest
{
    private static readonly Guid Lamps = Guid.NewGuid();

    private static LightswitchController Switch => Find<LightswitchController>();

    private static bool[] Lit => [.. FindAll<ActionBase>().Select(lamp => lamp.isOn)];

    private static bool IsClicking => FindAll<AudioSource>().Any(source => source.IsPlaying);

    [Fact]
    public void A_new_room_is_lit_in_silence_and_stays_dark_once_it_was_switched_off()
    {
        Install(everyKind: true);
        Assert.Equal([true, true, true], Lit);
        Switch.lightsOffSound = Silence.Clip("click");

        Switch.ToggleLights();
        Tick();
        Assert.True(IsClicking);
        Switch.lightsOffSound = null;
        LeaveAndComeBack();
        Assert.Equal([false, false, false], Lit);

        Switch.ToggleLights();
        Assert.Equal([true, true, true], Lit);
    }

    [Fact]
    public void A_lamp_that_was_switched_by_itself_comes_back_so()
    {
        Install(everyKind: true);
        FindAll<ActionSpriteSwap>()[0].Revert();

        Restart();

        Assert.Equal([true, false, true], Lit);
    }

    [Fact]
    public void Unless_asked_for_all_it_takes_the_first_kind_of_lamp_only()
    {
        Install(everyKind: false);

        Assert.Equal([false, true, true], Lit);
    }

    [Fact]
    public void Without_lamps_it_warns_and_still_clicks_over()
    {
        LightswitchController lonely = Build(() => new GameObject("Lonely").AddComponent<LightswitchController>());
        int turnedOn = 0;
        lonely.OnTurnedOn += () => turnedOn++;

        lonely.ToggleLights();

        Assert.Equal(1, turnedOn);
        AssertWarned("Lights will not work from Lonely");
    }

    // The lamps are scenery, so only the switch remembers them.
    private void Install(bool everyKind)
    {
        World.Home.Scenery = () =>
        {
            var lamps = new GameObject("Lamps");
            lamps.AddComponent<CrossSceneIdentifier>().Guid = Lamps;
            lamps.AddComponent<ActionGameObjectActivator>().target = new GameObject("Shade").Transform;
            for (int i = 0; i < 2; i++)
                new GameObject("Bulb", lamps.Transform).AddComponent<SpriteRenderer>()
                    .GameObject.AddComponent<ActionSpriteSwap>();
        };
        StartNewWorld(() =>
        {
            LightswitchController wallSwitch = new GameObject("Switch").AddComponent<LightswitchController>();
            wallSwitch.lightsReference = new CrossSceneReference(Lamps);
            wallSwitch.findEveryTypeOfActions = everyKind;
        });
    }
}
