using Framework.Extensions;
using static Core.Tests.Things;
using static Framework.Extensions.SocketLimiter;

namespace Core.Tests;

/// <summary>
/// Tests components that are put beside a socket to change what it does, such as to limit or to destroy what it takes.
/// </summary>
public class CompanionTests : SocketTest
{
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void An_armed_discarder_clears_the_counter_for_the_next_visit(bool isArmed, int left)
    {
        Socket counter = Build(() => FilledWithToys(AddSocket(4, 4, name: "Counter"), "Goods"));
        SocketAutoDiscarder discarder = counter.GameObject.AddComponent<SocketAutoDiscarder>();
        discarder.sockets = [counter];
        discarder.ShouldDiscard(isArmed);

        LeaveAndComeBack();
        WaitSeconds(1);

        Assert.Equal(left, Find<Socket>().Count);
        Assert.Equal(isArmed ? "Floor" : "Counter", Find<Draggable>().Transform.Parent?.Name);
    }

    [Theory]
    [InlineData(ZoneSocketDistributor.DistributeSettings.Closest, "Right", "Middle")]
    [InlineData(ZoneSocketDistributor.DistributeSettings.FirstFree, "Left", "Middle")]
    public void A_rack_shares_out_what_is_dropped_on_it(
        ZoneSocketDistributor.DistributeSettings rule, string firstPeg, string secondPeg)
    {
        Build(() =>
        {
            GameObject rack = AddObject("Rack", 5, 4, LayerTable.ZONE);
            rack.AddComponent<SortingGroup>();
            AddTriggerBox(rack, width: 7, height: 3);
            rack.AddComponent<ZoneSocketDistributor>().distributeSettings = rule;
            foreach ((string name, int x) in new[] { ("Left", 3), ("Middle", 5), ("Right", 7) })
            {
                GameObject peg = AddObject(name, x, 4);
                peg.SetParent(rack);
                Socket socket = peg.AddComponent<Socket>();
                socket.tags = [SocketTagValues.SHELF!];
                socket.maxAcceptedItems = 1;
            }
        });
        DraggableSocketHandler[] coats = [AddToyOnFloor(1), AddToyOnFloor(3)];

        // Both are dropped nearest to the right peg, which can only take one.
        Put(coats[0], new Vector2(7.5f, 4));
        Put(coats[1], new Vector2(6.2f, 4));

        Assert.Equal([firstPeg, secondPeg], coats.Select(coat => coat.CurrentSocket?.Name));
    }

    [Fact]
    public void A_bed_hides_hats_and_empties_hands_but_is_saved_without_that()
    {
        Socket bed = Build(() =>
        {
            Socket socket = AddSocket(4, 4, capacity: 2);
            SocketElementsHandler handler = socket.GameObject.AddComponent<SocketElementsHandler>();
            handler.context = SocketElementsHandler.ContextType.OnReceived;
            handler.activatingTags = socket.tags;
            handler.modules =
            [
                new() { tags = [SocketTagValues.CHARACTER_HAT!], effectType = SocketElementsHandlerModule.EffectType.Hide },
                new() { tags = [SocketTagValues.CHARACTER_HAND_LEFT!] }, // empties the hand
            ];
            return socket;
        });
        bed.HoldMe(AddToyOnFloor(7, name: "First sleeper").GameObject);
        DraggableSocketHandler doll = AddToyOnFloor(name: "Doll");
        Build(() => FilledWithToys(AddSocket(1, 2.5f, SocketTagValues.CHARACTER_HAT, doll, name: "Head"), "Hat"));
        Build(() => FilledWithToys(AddSocket(2.5f, 1, SocketTagValues.CHARACTER_HAND_LEFT, doll, name: "Hand"), "Ball"));
        Socket disabledHand = Build(() => AddSocket(1, 1, SocketTagValues.CHARACTER_HAND_LEFT, doll, name: "Disabled hand"));
        disabledHand.IsEnabled = false;

        Put(doll, bed);
        Assert.False(WearsHat());
        AssertOnGround(Find<Draggable>("Ball"));

        Game.Pause(); // saves
        Assert.True(WearsHat());
        Game.Resume();
        WaitUntil(() => !WearsHat());

        LeaveAndComeBack();
        Assert.False(WearsHat());
        Put(Find<Draggable>("Doll"), new Vector2(8, 3));
        Assert.True(WearsHat() && Find<Socket>("Hand").IsEnabled);
        Assert.False(Find<Socket>("Disabled hand").IsEnabled);

        static bool WearsHat() => Find<Draggable>("Hat").GameObject.IsActiveSelf;
    }

    [Fact]
    public void Cups_on_a_tray_feel_the_mouth_that_it_hovers_at()
    {
        Socket mouth = Build(() => AddSocket(5, 4, SocketTagValues.CHARACTER_MOUTH));
        DraggableSocketHandler tray = AddToyOnFloor(name: "Tray");
        Socket top = Build(() => FilledWithToys(AddSocket(1, 2.2f, on: tray, capacity: 2), "A", "B"));
        Build(top.GameObject.AddComponent<SocketEventTransmiter>);
        List<string> events = [];

        // The tray and its cups react to mouths, but stay in the hand.
        foreach (SocketHandlerBase item in top.Elements.Append(tray))
            item.tagData = item.tagData.Add(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true });
        foreach (SocketHandlerBase cup in top.Elements)
        {
            cup.onOverSocketEnter += (_, _, _) => events.Add($"+{cup.Name}");
            cup.onOverSocketExit += (_, _, _) => events.Add($"-{cup.Name}");
        }

        Put(tray, mouth);

        Assert.Equal(["+A", "+B", "-A", "-B"], events);
    }

    [Fact]
    public void A_listed_item_rides_along_while_it_hovers()
    {
        Socket lift = Build(() => AddSocket(4, 4));
        DraggableSocketHandler rider = AddToyOnFloor(1);
        DraggableSocketHandler stranger = AddToyOnFloor(7);
        rider.draggable.keyTag = new KeyTag { Name = "Rider" };
        Build(lift.GameObject.AddComponent<SocketOnHoverParentDraggable>).keyTags = [rider.draggable.keyTag];

        Finger finger = HoldAt(rider, new Vector2(3.4f, 4));
        HoldAt(stranger, new Vector2(4.6f, 4));
        Assert.Equal((lift.Transform, null), (rider.Transform.Parent, stranger.Transform.Parent));

        finger.MoveTo(1, 4).Rest();
        Assert.Null(rider.Transform.Parent);
    }

    [Theory]
    [InlineData(FilteringType.Include, "cup", false, true)]
    [InlineData(FilteringType.Include, "cup", true, false)] // only the whole name would do
    [InlineData(FilteringType.Include, "BlueCup", true, true)]
    [InlineData(FilteringType.Include, null, false, false)]
    [InlineData(FilteringType.Exclude, "cup", false, false)]
    [InlineData(FilteringType.Exclude, null, false, true)]
    [InlineData(FilteringType.Disabled, "plate", false, true)]
    public void A_limiter_goes_by_name(FilteringType filtering, string? listed, bool isStrict, bool takesBlueCup)
    {
        Socket hook = Build(() => AddSocket(4, 4));
        SocketLimiter limiter = hook.GameObject.AddComponent<SocketLimiter>();
        limiter.limitingType = LimitingType.ByName;
        limiter.filteringType = filtering;
        limiter.nameList = listed is null ? [] : [listed];
        limiter.nameStrict = isStrict ? [true] : [];

        Assert.Equal(takesBlueCup, hook.CanHold(AddToyOnFloor(name: "BlueCup").GameObject));
    }

    [Fact]
    public void A_limiter_goes_by_held_values_or_by_age()
    {
        Socket hook = Build(() => AddSocket(4, 4));
        SocketLimiter limiter = hook.GameObject.AddComponent<SocketLimiter>();
        GameObject numberedToy = AddToyOnFloor(1).GameObject;
        GameObject adult = AddToyOnFloor(3).GameObject;
        numberedToy.AddComponent<DataHolderInt>().values = [7];
        adult.AddComponent<CharacterController>();

        limiter.dhFiltering = FilteringType.Include;
        limiter.dataHolderType = DataHolderType.Int;
        limiter.intList = [3, 7];
        Assert.Equal((true, false), (hook.CanHold(numberedToy), hook.CanHold(adult)));

        limiter.limitingType = LimitingType.ByCharacterAge;
        limiter.filteringType = FilteringType.Exclude;
        limiter.ageList = [CharacterAge.Adult];
        Assert.Equal((true, false), (hook.CanHold(numberedToy), hook.CanHold(adult)));
    }

    [Fact]
    public void A_fire_burns_all_that_it_is_given_one_by_one()
    {
        Socket fire = Build(() => AddSocket(4, 4, capacity: SocketBase.UNLIMITED));
        SocketDestroyOnReceive burner = Build(fire.GameObject.AddComponent<SocketDestroyOnReceive>);
        burner.destroyInstant = false;
        DraggableSocketHandler basket = AddToyOnFloor(1, name: "Basket");
        DraggableSocketHandler log = AddToyOnFloor(7, name: "Log");
        Build(() => FilledWithToys(AddSocket(1, 1, on: basket), "Apple"));
        List<string> burnt = [];
        burner.OnItemBeforeDestroyed += item => burnt.Add(item.Name);

        fire.HoldMe(basket.GameObject);
        WaitSeconds(0.2f);
        fire.HoldMe(log.GameObject);
        WaitSeconds(0.5f);
        Assert.Equal(["Basket"], burnt);
        WaitSeconds(2);

        Assert.Equal(["Basket", "Apple", "Log"], burnt);
        Assert.Equal(0, fire.Count);
        Assert.All(FindAll<Draggable>(), item => Assert.False(item.GameObject.IsActiveSelf));
    }

    [Fact]
    public void What_goes_into_the_bin_grows_back_on_its_hook()
    {
        StartNewWorld(() =>
        {
            AddFloor();
            FilledWithToys(AddSocket(2, 4, name: "Shelf"), "Toy");
            AddSocket(6, 4, name: "Bin").GameObject.AddComponent<SocketDestroyOnReceive>();
        });
        Draggable toy = Find<Draggable>();
        toy.respawnInterval = 2;

        Put(toy, Find<Socket>("Bin"));
        Assert.False(toy.GameObject.IsActiveSelf);
        WaitSeconds(3);

        Assert.True(toy.GameObject.IsActiveSelf);
        Assert.Equal(["Toy"], NamesIn(Find<Socket>("Shelf")));
    }
}
