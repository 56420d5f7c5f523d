using Framework.Extensions;
using static Core.Tests.Things;
using static Framework.Extensions.ManagerEvents;

namespace Core.Tests;

public class ManagerEventsTests : EnvironmentTest
{
    private const string NOTHING = "nothing";

    // Wired events reach only the game's own components: they write what they have to tell into this one's name.
    private GameObject _note = null!;

    [Fact]
    public void Scenery_follows_hour_and_weather_but_is_not_told_of_sunshine_at_a_load()
    {
        World.Outside.Scenery = () => Relay().environmentModules =
        [
            new() { events1 = Tells("day"), events2 = Tells("night") },
            new() { events3 = Tells("sun"), events4 = Tells("rain"), events5 = Tells("snow") },
        ];

        GoOutside();
        Assert.Equal("day", _note.Name);

        Find<ManagerEvents>().IsEnabled = false;
        Assert.Equal("night", ToldBy(Sky.SwapDayTime));
        Assert.Equal(["rain", "snow", "sun", "rain"], Enumerable.Range(0, 4).Select(_ => ToldBy(Sky.StartNextWeather)));

        LeaveAndComeBack();
        Assert.Equal("rain", _note.Name);
    }

    [Fact]
    public void What_was_hidden_at_the_load_hears_of_the_night_when_it_is_shown()
    {
        World.Outside.Scenery = () =>
        {
            ManagerEvents relay = Relay();
            relay.environmentModules = [new() { events2 = Tells("night") }];
            relay.GameObject.IsActiveSelf = false;
        };
        GoOutside();
        Sky.SwapDayTime();
        Assert.Equal(NOTHING, _note.Name);

        Find<ManagerEvents>().GameObject.IsActiveSelf = true;
        Tick();
        Assert.Equal("night", _note.Name);
    }

    [Theory]
    [InlineData(InputModule.Type.Anywhere, true, true)]
    [InlineData(InputModule.Type.OnMe, true, false)]
    [InlineData(InputModule.Type.NotOnMe, false, true)]
    public void Touches_are_told_by_where_they_are(InputModule.Type type, bool onMe, bool beside)
    {
        Build(() => Relay().inputModules =
        [
            new() { type = type, me = AddClickable(2, 2).Transform, events1 = Tells<FrameworkEventVector2>("down") },
            new() { type = type, me = Find<Clickable>().Transform, events2 = Tells<FrameworkEventVector2>("up") },
        ]);

        Finger finger = null!;
        Assert.Equal(onMe ? "down" : NOTHING, ToldBy(() => finger = FingerDown(2, 2)));
        Assert.Equal(onMe ? "up" : NOTHING, ToldBy(() => finger.Up()));
        Assert.Equal(beside ? "up" : NOTHING, ToldBy(() => Tap(5, 5)));

        Object.DestroyNow(Find<ManagerEvents>());
        Assert.Equal(NOTHING, ToldBy(() => Tap(2, 2)));
    }

    [Fact]
    public void Loads_and_saves_are_told_for_the_named_room_only()
    {
        World.Outside.Scenery = () => Relay().roomModules =
        [
            new() { events1 = Tells("loaded") },
            new() { room = World.Outside.Room, events2 = Tells("saving") },
            new() { room = World.Home.Room, events1 = Tells("wrong room"), events2 = Tells("wrong room") },
        ];

        GoOutside();

        Assert.Equal("loaded", _note.Name);
        Assert.Equal("saving", ToldBy(PauseAndResume));
    }

    [Fact]
    public void Menus_are_told_by_kind_and_index()
    {
        Build(() => Relay().menuModules =
        [
            new() { type = MenuModule.Type.Reset, events3 = Tells("reset") },
            new() { type = MenuModule.Type.Character, characterMenuIndex = -1, events1 = Tells("any") },
            new() { type = MenuModule.Type.Character, characterMenuIndex = 2, events1 = Tells("third") },
        ]);
        ManagerEvents relay = Find<ManagerEvents>();

        Assert.Equal("reset", ToldBy(relay.MenuResetEnd));
        Assert.Equal("any", ToldBy(() => relay.MenuCharacterOnOpen(1)));
        Assert.Equal("third", ToldBy(() => relay.MenuCharacterOnOpen(2)));
        relay.IsEnabled = false;
        Assert.Equal(NOTHING, ToldBy(relay.MenuResetEnd));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_objects_life_is_told_once_for_each_step(bool waitsAFrame)
    {
        List<string> told = [];
        MonoBehaviourEvents life = Build(() =>
        {
            MonoBehaviourEvents relay = new GameObject().AddComponent<MonoBehaviourEvents>();
            relay.waitAFrameAfterOnEnable = waitsAFrame;
            relay.OnEnabled += _ => told.Add("on");
            relay.OnDisabled += _ => told.Add("off");
            relay.OnDestroyed += _ => told.Add("gone");
            return relay;
        });

        life.IsEnabled = false;
        life.IsEnabled = true;
        Assert.Equal(waitsAFrame ? "off" : "on", told[^1]);
        Tick();
        Object.DestroyNow(life);

        Assert.Equal(["on", "off", "on", "off", "gone"], told);
    }

    private ManagerEvents Relay()
    {
        _note = new GameObject(NOTHING);
        return new GameObject("Relay").AddComponent<ManagerEvents>();
    }

    private FrameworkEvent Tells(string news) => Tells<FrameworkEvent>(news);

    private T Tells<T>(string news) where T : FrameworkEventBase, new() => new T().WireSet(() => _note.Name, news);

    private string ToldBy(Action happening)
    {
        _note.Name = NOTHING;
        happening();
        return _note.Name;
    }
}
