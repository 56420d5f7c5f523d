using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>A child who touches everything: toys first, then each door and button, and whatever those bring to light.</summary>
public class AnsweringTests : PlaceTest
{
    // In every place, at least.
    private const int TO_CARRY = 40;
    private const int TO_TAP = 15;
    private const int ROUNDS = 3; // what a door hid in one round shows in the next
    private const float CALMS_IN = 3; // seconds
    private const int SLOW = 8; // ticks
    private const int GLANCES = 30; // ticks in which to notice what moves by itself

    private readonly HashSet<Component> _furnished = [];
    private readonly HashSet<Component> _seen = [];
    private readonly HashSet<Component> _touched = [];
    private readonly List<string> _faults = [];

    /// <summary>All that takes a finger now, but for the doors that lead away.</summary>
    private static IEnumerable<Component> Touchable => All<Draggable>().Concat<Component>(All<Clickable>()).Where(thing =>
        !IsWay(thing) && thing.GetComponentAbove<AppNavigationController>() is null &&
        !thing.GameObject.IsNeverSaved && thing is Behaviour { IsEnabled: true } &&
        thing.GetComponentBelow<DailyGiftBase>() is not { notReceivedYet: true } &&
        ((IBlocker)thing).GetCollider() is { IsActiveAndEnabled: true, AttachedBody: null or { IsSimulated: true } } collider &&
        !ManagerRunner.Find<InputManager>()!.shouldIgnoreIInput.AnyTrue((IInput)thing, collider.Bounds.Center.XY()));

    [Theory, MemberData(nameof(EveryPlace))]
    public void Everything_in_a_place_can_be_reached_and_answers(string name)
    {
        AwaitAnyRoom();
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // their popup comes when a test of a large place has long begun
        Enter(name);
        _furnished.UnionWith(All<Behaviour>(includeInactive: true)); // a spawner would have ever more to give

        TouchAllThatIsNew();
        for (int round = 1; round < ROUNDS && NotYetReached().Any(); round++)
        {
            foreach (Clickable again in _touched.OfType<Clickable>().ToList().Where(IsInReach))
            {
                Tap(again);
                SendBusAway();
                TouchAllThatIsNew();
            }
        }

        AssertNone(_faults.Concat(NotYetReached().Select(thing =>
            $"{Reach.NameOf(thing)} is hidden from every finger by {Reach.DescribeHider((IBlocker)thing)}.")));
        int toCarry = _touched.OfType<Draggable>().Count();
        int toTap = _touched.OfType<Clickable>().Count();
        Assert.True(toCarry >= TO_CARRY, $"{name} has {toCarry} things to carry. Give it {TO_CARRY}.");
        Assert.True(toTap >= TO_TAP, $"{name} has {toTap} things to tap. Give it {TO_TAP}.");

        AssertNone(_touched.OfType<Clickable>().Where(thing => !TakesSlowPress(thing))
            .Select(thing => $"{Reach.NameOf(thing)} wants a quick tap."));
    }

    [Theory]
    [InlineData("Ballroom", "Window/window-frame")]
    [InlineData("CastleKitchen", "Window/window-frame")]
    [InlineData("ShipCabin", "Window/window-frame")]
    [InlineData("Farm", "Barn/Window")]
    [InlineData("Farm", "Pet house/Window")]
    [InlineData("Mountain", "Hut/Window")]
    public void A_painted_window_rings_like_those_at_home(string name, string window)
    {
        Enter(name);
        Press(Part<Clickable>(window)).Up();
        Assert.Equal(1, CountPlaying(Sounds.Tap.Glass));
    }

    [Theory]
    [InlineData("SkullIsland", 900, 330, "Skull rock/Face")]
    [InlineData("SeaBed", 600, 110, "Ship")]
    public void What_is_painted_large_answers_all_over(string name, float x, float y, string part)
    {
        Enter(name);
        Vector2 spot = Here.Place.Point(x, y);
        LookAt(spot);
        Assert.Same(Part<Clickable>(part), ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(spot));
    }

    private static bool IsWay(Component thing) => thing.GetComponentAbove<NavigatorBase>() is not null || thing.Name.StartsWith("To ") ||
        thing.GetComponent<GondolaLift>() is not null || thing.Transform.Parent?.Name.StartsWith("Door to ") == true;

    // It comes off once its wearer is lifted out.
    private static bool IsShoeBehindCounterOrCar(Component thing) => thing.Transform.Path.Contains("/Shoe ") &&
        (thing.Transform.Path.Contains("/Standing place/") || IsBehindSide(thing, of: Reach.FindHider((IBlocker)thing) as Component));

    private static bool IsBehindSide(Component thing, Component? of) => of is not null and not Draggable && thing.IsChildOf(of);

    // Called by its sign, it hides what lies behind it for as long as the child likes.
    private static void SendBusAway()
    {
        if (Scenes.FindComponent<BusVehicleTask>() is { } called) Object.DestroyNow(called.GameObject);
    }

    private static bool IsInReach(Component thing) => thing != null && Reach.FindTouchableSpot((IBlocker)thing) is not null;

    /// <summary>A toy or a piece of furniture itself; for a button or a door, what it is fixed to. Never the room.</summary>
    private static Transform WholeOf(Component thing) =>
        thing is not Draggable && thing.Transform.Parent is { Parent: not null } holder ? holder : thing.Transform;

    /// <summary>What a child sees of the furniture or toy that the thing is part of.</summary>
    private static HashSet<(SpriteRenderer Part, Matrix4x4, Sprite?)> LookOf(Transform whole) => whole == null
        ? []
        : [.. whole.GetComponentsBelow<SpriteRenderer>().Select(part => (part, part.Transform.LocalToWorld, part.Sprite))];

    /// <summary>The parts of it that move, show, hide or change their picture meanwhile.</summary>
    private static HashSet<SpriteRenderer> Changing(Transform whole, Action meanwhile)
    {
        var look = LookOf(whole);
        meanwhile();
        look.SymmetricExceptWith(LookOf(whole));
        return [.. look.Select(it => it.Part)];
    }

    /// <summary>The sounds that come from the furniture or toy itself, or from no place at all, and not from a neighbour.</summary>
    private static List<AudioController> SoundsOf(Transform whole) => whole == null
        ? []
        : Scenes.FindComponents<AudioController>().FindAll(sound => sound.IsPlaying && (!sound.is3D || sound.Parent!.IsChildOf(whole)));

    // A cloud may be behind a house just now, or a fish behind another, which makes no more faces once it is caught. A ring of
    // moods is put away by the next touch, and a tap on its pot clears a plant.
    private IEnumerable<Component> NotYetReached() =>
        _seen.Except(_touched).Where(thing =>
            thing != null && thing.GetComponentAbove<MovementWithSpeed>() is null &&
            thing.GetComponentAbove<Talloway15FishMovement>() is null &&
            thing is not Clickable { clickableCollider.IsEnabled: false } &&
            thing.GetComponent<ContextMenuClickable>() is null &&
            thing.GetComponentAbove<SeedPlant>() is not { hasBeenSetup: false } && !IsShoeBehindCounterOrCar(thing));

    private void TouchAllThatIsNew()
    {
        while (true)
        {
            List<Component> untouched = [.. Touchable.Where(_furnished.Contains).Except(_touched)];
            _seen.UnionWith(untouched);
            if (untouched.Find(IsInReach) is not { } next) return;

            List<Component> toys = next is Draggable ? untouched.FindAll(thing => thing is Draggable) : [next];
            toys.Reverse(); // what is in a bag, before the tap that shuts it
            foreach (Component thing in toys.Where(IsInReach)) Touch(thing);
        }
    }

    // It shows another world for as long as the child likes.
    private void LeavePeriscope()
    {
        if (Scenes.FindComponent<CorvelleSecondCanvasManagerMG>() is not { isRoomChanged: true } sheet) return;
        WaitSeconds(3 * sheet.transitionTime);
        PressBack();
        WaitSeconds(3 * sheet.transitionTime);
    }

    /// <summary>Small children stay for longer than a quick tap, and mean the same.</summary>
    private bool TakesSlowPress(Clickable thing)
    {
        bool wasTapped = false;
        thing.onPointerTap += _ => wasTapped = true;
        Tick(5);
        CloseViews(); // a sheet to sign comes a moment after the touch before
        if (!IsInReach(thing)) return true;

        Press(thing).Rest(SLOW).Up();
        CloseMap();
        CloseViews();
        return wasTapped || thing is not { IsEnabled: true }; // it has put itself to sleep
    }

    private static bool CloseMap()
    {
        if (Scenes.FindComponent<StreetsMap>() is not { } map || !map.GetRequiredComponent<Canvas>().IsEnabled) return false;
        map.DisableMap();
        return true;
    }

    /// <summary>What covers the place would take all further touches.</summary>
    private void CloseViews()
    {
        Scenes.FindComponent<MetroCanvas>()?.DisableCanvas();
        SendBusAway();
        LeavePeriscope();
        Scenes.FindComponent<CheckSignature>()?.Finished();
        Scenes.FindComponent<BubbleRoomAppHandler>()?.CloseWindow();
        if (Scenes.FindComponent<BubbleRoomHelper>() is not null) WaitSeconds(1); // a book takes them while it opens
    }

    private void Touch(Component thing)
    {
        _touched.Add(thing);
        string name = Reach.NameOf(thing);
        Transform whole = WholeOf(thing);
        foreach (AudioController sound in SoundsOf(whole).Where(sound => !sound.Loop)) sound.Stop();
        List<AudioController> heard = SoundsOf(whole);

        HashSet<SpriteRenderer> stirred = Changing(whole, () =>
        {
            Press((IBlocker)thing).Up();
            Tick(2);
        });
        bool hasAnswered = CloseMap() || IsHeard(); // a rustle has died away before a book is open
        CloseViews();
        if (hasAnswered || IsHeard()) return;

        // What keeps moving long afterwards, as a pendulum or a flame beside it does, is no answer.
        WaitSeconds(CALMS_IN);
        for (int glance = 0; glance < GLANCES; glance++) stirred.ExceptWith(Changing(whole, () => Tick()));
        if (stirred.Count == 0) _faults.Add($"{name} did nothing.");

        bool IsHeard() => !heard.SequenceEqual(SoundsOf(whole));
    }
}
