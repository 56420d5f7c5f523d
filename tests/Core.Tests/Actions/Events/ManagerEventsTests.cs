/*
 * Checks what raises the wired events by watching one shared note object: the events write a text
 * into its name, and the tests read that name after they have driven the sky, a finger, a room or
 * a menu. AddEvents makes the note and the component under test, Notes builds an event that
 * writes, and NoteAfter clears the note, acts and reads it back. A name holds one text, so after
 * several events the last one shows. The test of an object's life instead collects C# events in a
 * list, where order and number count.
 */
using Framework.Extensions;
using static Core.Tests.Things;
using static Framework.Extensions.ManagerEvents;

namespace Core.Tests;

/// <summary>
/// <see cref="ManagerEvents"/> raises wired events for the hour, the weather, touches, rooms and menus. What <c>events1</c> and the others
/// stand for depends on the kind of module.
/// </summary>
public class ManagerEventsTests : EnvironmentTest
{
    private const string NOTHING = "nothing";

    // The wired events of these tests write a text into the name of this object. They could not call a method of the test, because wiring
    // reaches only objects of the game.
    private GameObject _note = null!;

    [Fact]
    public void Scenery_follows_hour_and_weather_but_is_not_told_of_sunshine_at_a_load()
    {
        World.Outside.Scenery = () => AddEvents().environmentModules =
        [
            new() { events1 = Notes("day"), events2 = Notes("night") },
            new() { events3 = Notes("sun"), events4 = Notes("rain"), events5 = Notes("snow") },
        ];

        GoOutside();
        // If "sun" were raised after "day", it would have replaced it here.
        Assert.Equal("day", _note.Name);

        // Being disabled does not keep the component from hearing the sky, as the next two checks
        // show.
        Find<ManagerEvents>().IsEnabled = false;
        Assert.Equal("night", NoteAfter(Sky.SwapDayTime));
        // The fourth change leaves it raining, and the load below has to tell of that rain.
        Assert.Equal(["rain", "snow", "sun", "rain"], Enumerable.Range(0, 4).Select(_ => NoteAfter(Sky.StartNextWeather)));

        LeaveAndComeBack();
        Assert.Equal("rain", _note.Name);
    }

    [Fact]
    public void What_was_hidden_at_the_load_hears_of_the_night_when_it_is_shown()
    {
        World.Outside.Scenery = () =>
        {
            ManagerEvents events = AddEvents();
            events.environmentModules = [new() { events2 = Notes("night") }];
            events.GameObject.IsActiveSelf = false;
        };
        GoOutside();
        Sky.SwapDayTime();
        Assert.Equal(NOTHING, _note.Name);

        // Nothing changes in the sky here, so "night" can come only from the object being shown.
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
        // Initializers run in order, so the clickable of the first module exists when the second
        // one looks for it, and both share it.
        Build(() => AddEvents().inputModules =
        [
            new() { type = type, me = AddClickable(2, 2).Transform, events1 = Notes<FrameworkEventVector2>("down") },
            new() { type = type, me = Find<Clickable>().Transform, events2 = Notes<FrameworkEventVector2>("up") },
        ]);

        Finger finger = null!;
        Assert.Equal(onMe ? "down" : NOTHING, NoteAfter(() => finger = FingerDown(2, 2)));
        Assert.Equal(onMe ? "up" : NOTHING, NoteAfter(() => finger.Up()));
        // A tap ends with the finger going up, so "up" is what remains in the note.
        Assert.Equal(beside ? "up" : NOTHING, NoteAfter(() => Tap(5, 5)));

        Object.DestroyNow(Find<ManagerEvents>());
        Assert.Equal(NOTHING, NoteAfter(() => Tap(2, 2)));
    }

    [Fact]
    public void Loads_and_saves_are_told_for_the_named_room_only()
    {
        // The home module comes last, so a "wrong room" raised in list order would overwrite the
        // right text.
        World.Outside.Scenery = () => AddEvents().roomModules =
        [
            new() { events1 = Notes("loaded") },
            new() { room = World.Outside.Room, events2 = Notes("saving") },
            new() { room = World.Home.Room, events1 = Notes("wrong room"), events2 = Notes("wrong room") },
        ];

        GoOutside();

        Assert.Equal("loaded", _note.Name);
        Assert.Equal("saving", NoteAfter(PauseAndResume));
    }

    [Fact]
    public void Menus_are_told_by_kind_and_index()
    {
        Build(() => AddEvents().menuModules =
        [
            new() { type = MenuModule.Type.Reset, events3 = Notes("reset") },
            new() { type = MenuModule.Type.Character, characterMenuIndex = -1, events1 = Notes("any") },
            new() { type = MenuModule.Type.Character, characterMenuIndex = 2, events1 = Notes("third") },
        ]);
        ManagerEvents events = Find<ManagerEvents>();

        Assert.Equal("reset", NoteAfter(events.MenuResetEnd));
        Assert.Equal("any", NoteAfter(() => events.MenuCharacterOnOpen(1)));
        // Index 2 suits both character modules, as -1 stands for any index; "third" remains
        // because its module comes later in the list.
        Assert.Equal("third", NoteAfter(() => events.MenuCharacterOnOpen(2)));
        // Unlike the sky's events, those of menus are silent while the component is disabled.
        events.IsEnabled = false;
        Assert.Equal(NOTHING, NoteAfter(events.MenuResetEnd));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_objects_life_is_told_once_for_each_step(bool waitsAFrame)
    {
        List<string> raised = [];
        MonoBehaviourEvents life = Build(() =>
        {
            // The handlers are attached inside the build, because the first "on" expected below
            // comes from the build itself.
            MonoBehaviourEvents events = new GameObject().AddComponent<MonoBehaviourEvents>();
            events.waitAFrameAfterOnEnable = waitsAFrame;
            events.OnEnabled += _ => raised.Add("on");
            events.OnDisabled += _ => raised.Add("off");
            events.OnDestroyed += _ => raised.Add("gone");
            return events;
        });

        life.IsEnabled = false;
        life.IsEnabled = true;
        // With the wait, the second "on" is still due, so "off" is the latest entry until the next
        // frame.
        Assert.Equal(waitsAFrame ? "off" : "on", raised[^1]);
        Tick();
        Object.DestroyNow(life);

        Assert.Equal(["on", "off", "on", "off", "gone"], raised);
    }

    /// <summary>
    /// Stands on the left of the assignments, which C# evaluates first, so the new note exists
    /// before Notes wires events to it.
    /// </summary>
    private ManagerEvents AddEvents()
    {
        _note = new GameObject(NOTHING);
        return new GameObject("Events").AddComponent<ManagerEvents>();
    }

    // An event that writes a text into the note when it is raised.
    private FrameworkEvent Notes(string text) => Notes<FrameworkEvent>(text);

    private T Notes<T>(string text) where T : FrameworkEventBase, new() => new T().WireSet(() => _note.Name, text);

    // Does something, and returns the text that was noted last, or NOTHING.
    private string NoteAfter(Action action)
    {
        // Without this, a text left by an earlier step would pass for a new one.
        _note.Name = NOTHING;
        action();
        return _note.Name;
    }
}
