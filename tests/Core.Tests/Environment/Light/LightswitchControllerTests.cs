using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// A light switch turns all lamps of a room on or off. To the switch, a lamp is an action that is executed to turn it on. Here one lamp
/// hides an object, and two swap their sprites.
/// </summary>
public class LightswitchControllerTests : FrameworkTest
{
    private static readonly Guid Lamps = Guid.NewGuid();

    private static LightswitchController Switch => Find<LightswitchController>();

    private static bool[] LampStates => [.. FindAll<ActionBase>().Select(lamp => lamp.isOn)];

    private static bool IsClicking => FindAll<AudioSource>().Any(source => source.IsPlaying);

    [Fact]
    public void A_new_room_is_lit_in_silence_and_stays_dark_once_it_was_switched_off()
    {
        AddSwitchAndLamps(everyKind: true);
        Assert.Equal([true, true, true], LampStates);
        Switch.lightsOffSound = Silence.Clip("click");

        Switch.ToggleLights();
        Tick();
        Assert.True(IsClicking);
        Switch.lightsOffSound = null;
        LeaveAndComeBack();
        Assert.Equal([false, false, false], LampStates);

        Switch.ToggleLights();
        Assert.Equal([true, true, true], LampStates);
    }

    [Fact]
    public void A_lamp_that_was_switched_by_itself_comes_back_so()
    {
        AddSwitchAndLamps(everyKind: true);
        FindAll<ActionSpriteSwap>()[0].Revert();

        Restart();

        Assert.Equal([true, false, true], LampStates);
    }

    [Fact]
    public void Unless_asked_for_all_it_takes_the_first_kind_of_lamp_only()
    {
        AddSwitchAndLamps(everyKind: false);

        Assert.Equal([false, true, true], LampStates);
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

    // Starts a new world with a switch and three lamps. The lamps are scenery, which isn't saved, so only the switch knows their state.
    // Without `everyKind`, the switch turns on only the lamps that swap their sprites.
    private void AddSwitchAndLamps(bool everyKind)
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
