using System.Reflection;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Content wires an event to calls of the game's components. The calls are stored as a target, the name of a method and arguments, so that
/// they work again after a save. Here a doorbell has two such events, and keeps what was called on it in <see cref="Doorbell.Heard"/>.
/// </summary>
public class WiringTests : FrameworkTest
{
    private const int RING_NUMBER = 3; // what the doorbell tells the listeners of OnRung

    private readonly Doorbell _bell = new GameObject("bell").AddComponent<Doorbell>();

    [Fact]
    public void Wiring_works_as_built_in_a_clone_and_after_a_save()
    {
        var lamp = new GameObject("lamp", _bell.Transform) { IsActiveSelf = false };
        Finder finder = _bell.GameObject.AddComponent<Finder>();

        _bell.Rung.Wire(_bell.Ding)
            .WireCall(() => _bell.Play(2, 0.5f, "soft", Tone.High))
            .WireCall(() => _bell.Tint(Color.Red, typeof(Doorbell)))
            .WireCall(() => finder.Supplied<Doorbell>().Ding())
            .WireCall(() => _bell.Greet(finder.Supplied<Doorbell>(), false))
            .WireSet(() => lamp.IsActiveSelf, true);
        _bell.Pressed.WireCall(visitor => _bell.Greet(visitor, true));
        using var store = new SaveStore();

        Doorbell clone = Object.Clone(_bell);
        Doorbell reloaded = store.Load(store.Save(_bell.GameObject))[0].GetRequiredComponent<Doorbell>();

        Assert.All([_bell, clone, reloaded], bell =>
        {
            bell.Name = "bell";
            bell.Rung.Invoke();
            bell.Pressed.Invoke(new GameObject("grandma").Transform);
            Assert.Equal(["ding", "2 0.5 soft High", "1 Doorbell", "ding", "hello bell", "HELLO grandma"], bell.Heard);
            Assert.True(bell.Transform.GetChild(0).GameObject.IsActiveSelf);
        });
    }

    [Fact]
    public void What_could_not_be_stored_or_found_again_is_refused_while_it_is_wired()
    {
        Assert.Throws<ArgumentException>(() => _bell.Rung.Wire(() => _bell.Ding())); // a lambda has no name
        Assert.Throws<ArgumentException>(() => _bell.Rung.Wire(_bell.Whisper)); // not public
        Assert.Throws<ArgumentException>(() => _bell.Rung.WireCall(() => _bell.Transform.IsChildOf(null))); // null can't be stored
        Assert.Empty(_bell.Rung.listeners);
    }

    [Fact]
    public void A_listener_that_is_gone_or_reaches_outside_the_game_is_logged_once_and_skipped()
    {
        Doorbell gone = Object.Clone(_bell);
        _bell.Rung.Wire(gone.Ding)
            .Wire(new FrameworkEventListener { targetObject = _bell, methodName = nameof(GetType) })
            .Wire(_bell.Ding);
        Object.DestroyNow(gone);

        _bell.Rung.Invoke();

        Assert.Equal([null, null, null], _bell.Rung.Invoke());
        Assert.Equal(["ding", "ding"], _bell.Heard);
        Assert.Empty(gone.Heard);
        Assert.Equal(2, Logged.Count(line => line.Message.Contains("is skipped")));
    }

    [Fact]
    public void No_wiring_reaches_what_could_lose_the_world_directly_by_a_getter_or_as_an_argument()
    {
        DynamicGetObject saver = _bell.GameObject.AddComponent<DynamicGetObject>();
        saver.objectProvider = new FrameworkEventListener(World.Home.Room, "get_RoomSaver", "", (object[]?)null);

        FrameworkEventListener[] attempts =
        [
            new(saver, "set_LoadedUnlinked", "", ["/home/letter"]), // the next save would delete this file
            new(Saves, nameof(Saves.GetRootPath), "", (object[]?)null), // calls the save manager, which could delete the world
            new(Runner, nameof(Runner.GetManager), "", [typeof(SaveManager)]), // gives out the save manager
            new(_bell, nameof(Doorbell.Greet), "", [Saves, false]), // passes the save manager on
            new(DataAsset.Create<ScriptableWebFileClient>(), nameof(ScriptableFileClient.DeleteCache), "", (object[]?)null),
        ];

        Assert.All(attempts, attempt => Assert.Null(attempt.Invoke()));
        Assert.Empty(Saver.LoadedUnlinked);
        Assert.Empty(_bell.Heard);
    }

    [Fact]
    public void Wiring_in_a_circle_is_logged_and_play_goes_on()
    {
        _bell.Rung.Wire(_bell.Ring); // which raises Rung again
        _bell.CallLater(nameof(Doorbell.Ring), 0);
        _bell.CallLater(nameof(Doorbell.Ding), 0);
        Tick();

        ExpectError("wired in a circle");
        Assert.Equal(["ding"], _bell.Heard);
    }

    [Fact]
    public void A_listeners_record_has_its_exact_bytes_and_survives_a_name_that_is_no_more()
    {
        using var store = new SaveStore();
        var bare = new FrameworkEventListener { useDynamicParameter = false, methodName = "Play" };

        // Released saves hold records of this form. Each field has an id, a length and a value: here they are false, "Play" and null.
        Assert.Equal(
            Hex.Bytes("6E220C05 01000000 00  542C44C5 08000000 5000 6C00 6100 7900  9C7D7579 FFFFFFFF"),
            store.Write(tree => FrameworkEventListener.Serialize(bare, tree)));

        // A saved event may name a value that its enumeration has no longer.
        var renamed = new EnumValueHolder { typeID = typeof(Tone).GetTypeID(), stringValue = "Shrill" };
        renamed.AfterLoad();
        Assert.Null(renamed.value);
    }

    [Fact]
    public void A_wired_question_stops_at_the_answer_that_settles_it_or_that_is_none()
    {
        // The doorbell is enabled, so that the first and the last answer are "yes". Ding returns nothing, which is no answer.
        var question = new FrameworkBoolEvent
        {
            listeners = [Wiring.Get(() => _bell.IsEnabled), Wiring.Method(_bell.Ding), Wiring.Get(() => _bell.IsEnabled)],
        };

        Assert.True(question.CheckAnyTrue()); // the first answer settles it, and Ding isn't called
        Assert.Empty(_bell.Heard);

        // These two come to Ding, and so they fail.
        Assert.False(question.CheckAllTrue());
        Assert.False(question.CheckAnyFalse());
        Assert.Equal(2, ExpectError("Invalid return from listener expected bool:Ding"));
    }

    [Fact]
    public void Code_events_are_heard_by_name_until_the_listener_lets_go()
    {
        // One listener knows its event from the start, and the other one is told of it during play.
        EventListener listener = _bell.GameObject.AddComponent<EventListener>();
        listener.targetObject = _bell;
        listener.eventName = nameof(Doorbell.OnRung);
        listener.eventCalled!.Wire(_bell.Ding);
        listener.GetData();
        RuntimeEventListener runtime = _bell.GameObject.AddComponent<RuntimeEventListener>();
        runtime.WhenEventCalled!.WireCall(sender => _bell.Greet(sender, false));

        listener.StartListen();
        runtime.SubscribeToEvent(_bell, nameof(Doorbell.OnRung));
        _bell.Ring();

        listener.EndListen();
        runtime.UnsubscribeToEvent(_bell, nameof(Doorbell.OnRung));
        _bell.Ring(); // heard by nobody

        Assert.Equal(["ding", "hello bell"], _bell.Heard);
        Assert.Equal((_bell, RING_NUMBER, null), (listener.ParamOne, listener.ParamTwo, listener.ParamThree));

        runtime.SubscribeToEvent(_bell, "OnSung"); // there is no such event
        ExpectError("Doorbellhave no event calledOnSung"); // the blanks are missing in the message
    }

    [Fact]
    public void Two_types_with_one_hash_code_keep_their_own_methods()
    {
        Type[] types = [typeof(Doorbell), typeof(Knocker)];

        Assert.Equal(types, types.Select(type =>
            FrameworkEventListener.GetCachedMember(new CollidingType(type), nameof(Doorbell.Ding), [])?.DeclaringType));
    }

    [Fact]
    public void One_listener_keeps_apart_the_code_events_that_share_a_name_or_a_type()
    {
        Knocker knocker = new GameObject("knocker").AddComponent<Knocker>();
        RuntimeEventListener runtime = _bell.GameObject.AddComponent<RuntimeEventListener>();
        runtime.WhenEventCalled!.WireCall(sender => _bell.Greet(sender, false));
        runtime.SubscribeToEvent(_bell, nameof(Doorbell.OnRung));
        runtime.SubscribeToEvent(knocker, nameof(Knocker.OnRung));
        runtime.SubscribeToEvent(knocker, nameof(Knocker.OnRattled));

        knocker.Ding();
        knocker.Rattle();
        runtime.UnsubscribeToEvent(knocker, nameof(Knocker.OnRung));
        _bell.Ring();
        knocker.Ding();
        knocker.Rattle();

        Assert.Equal(["hello knocker", "hello knocker", "hello bell", "hello knocker"], _bell.Heard);
    }

    public enum Tone { Low, High }

    [Saved]
    public class Doorbell : Behaviour
    {
        public FrameworkEvent Rung = new();
        public FrameworkEventTransform Pressed = new();

        public event Action<Doorbell, int>? OnRung;

        public List<string> Heard { get; } = [];

        public void Ring()
        {
            OnRung?.Invoke(this, RING_NUMBER);
            Rung.Invoke();
        }

        public void Ding() => Heard.Add("ding");

        public void Play(int times, float volume, string how, Tone tone) =>
            Heard.Add(FormattableString.Invariant($"{times} {volume} {how} {tone}"));

        public void Tint(Color color, Type kind) => Heard.Add($"{color.R} {kind.Name}");

        public void Greet(Object visitor, bool isLoud) => Heard.Add($"{(isLoud ? "HELLO" : "hello")} {visitor.Name}");

        internal void Whisper() => Heard.Add("psst");
    }

    /// <summary>Supplies the doorbell on its own object, as an argument that is found at the moment of a call.</summary>
    [Saved]
    public class Finder : DynamicEventParameter
    {
        public override object? GetObject() => GetComponent<Doorbell>();

        public override Type GetObjectType() => typeof(Doorbell);
    }

    /// <summary>Has namesakes of the doorbell's members.</summary>
    public class Knocker : Behaviour
    {
        public event Action<Knocker>? OnRung;
        public event Action<Knocker>? OnRattled;

        public void Ding() => OnRung?.Invoke(this);

        public void Rattle() => OnRattled?.Invoke(this);
    }

    // Stands for a type, but has the same hash code as all others.
    private sealed class CollidingType(Type real) : TypeDelegator(real)
    {
        public override int GetHashCode() => 0;
    }
}
