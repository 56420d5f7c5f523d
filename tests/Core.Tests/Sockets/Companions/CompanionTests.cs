using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests components that are put beside a socket to change what it does, such as to share out or to destroy what it takes.
/// </summary>
public class CompanionTests : SocketTest
{
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void An_armed_discarder_clears_the_counter_for_the_next_visit(bool isArmed, int itemsLeft)
    {
        Socket counter = Build(() => FilledWithToys(AddSocket(4, 4, name: "Counter"), "Goods"));
        SocketAutoDiscarder discarder = counter.GameObject.AddComponent<SocketAutoDiscarder>();
        discarder.sockets = [counter];
        discarder.ShouldDiscard(isArmed);

        LeaveAndComeBack();
        WaitSeconds(1); // what was discarded falls to the floor

        Assert.Equal(itemsLeft, Find<Socket>().Count);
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
        Socket bed = Build(BuildBed);
        bed.HoldMe(AddToyOnFloor(7, name: "First sleeper").GameObject);

        // A doll with a hat on her head, a ball in one hand, and another hand that can't hold anything.
        DraggableSocketHandler doll = AddToyOnFloor(name: "Doll");
        Build(() => FilledWithToys(AddSocket(1, 2.5f, SocketTagValues.CHARACTER_HAT, doll, name: "Head"), "Hat"));
        Build(() => FilledWithToys(AddSocket(2.5f, 1, SocketTagValues.CHARACTER_HAND_LEFT, doll, name: "Hand"), "Ball"));
        Socket disabledHand = Build(() => AddSocket(1, 1, SocketTagValues.CHARACTER_HAND_LEFT, doll, name: "Disabled hand"));
        disabledHand.IsEnabled = false;

        // In bed, she has no hat, and drops the ball.
        Put(doll, bed);
        Assert.False(WearsHat());
        AssertOnGround(Find<Draggable>("Ball"));

        // The hat is back on her head while the game is saved.
        Game.Pause();
        Assert.True(WearsHat());
        Game.Resume();
        WaitUntil(() => !WearsHat());

        // Out of bed, she has her hat, and the same hands as before.
        LeaveAndComeBack();
        Assert.False(WearsHat());
        Put(Find<Draggable>("Doll"), new Vector2(8, 3));
        Assert.True(WearsHat());
        Assert.True(Find<Socket>("Hand").IsEnabled);
        Assert.False(Find<Socket>("Disabled hand").IsEnabled);

        static Socket BuildBed()
        {
            Socket socket = AddSocket(4, 4, capacity: 2);
            SocketElementsHandler handler = socket.GameObject.AddComponent<SocketElementsHandler>();
            handler.context = SocketElementsHandler.ContextType.OnReceived;
            handler.activatingTags = socket.tags;
            handler.modules =
            [
                new() { tags = [SocketTagValues.CHARACTER_HAT!], effectType = SocketElementsHandlerModule.EffectType.Hide },
                new() { tags = [SocketTagValues.CHARACTER_HAND_LEFT!], effectType = SocketElementsHandlerModule.EffectType.Discard },
            ];
            return socket;
        }

        static bool WearsHat() => Find<Draggable>("Hat").GameObject.IsActiveSelf;
    }

    [Fact]
    public void Cups_on_a_tray_feel_the_mouth_that_it_hovers_at()
    {
        Socket mouth = Build(() => AddSocket(5, 4, SocketTagValues.CHARACTER_MOUTH));
        DraggableSocketHandler tray = AddToyOnFloor(name: "Tray");
        Socket trayTop = Build(() => FilledWithToys(AddSocket(1, 2.2f, on: tray, capacity: 2), "A", "B")); // the toys are two cups
        Build(trayTop.GameObject.AddComponent<SocketEventTransmiter>);
        List<string> events = []; // + and a cup's name when it comes to the mouth, and - when it leaves

        // The tray and its cups react to mouths, but stay in the hand.
        foreach (SocketHandlerBase item in trayTop.Elements.Append(tray))
            item.tagData = item.tagData.Add(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true });
        foreach (SocketHandlerBase cup in trayTop.Elements)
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
        var riderTag = new KeyTag { Name = "Rider" };
        rider.draggable.keyTag = riderTag;
        Build(lift.GameObject.AddComponent<SocketOnHoverParentDraggable>).keyTags = [riderTag];

        // Both hover over the lift, left and right of its middle.
        Finger finger = HoldAt(rider, new Vector2(3.4f, 4));
        HoldAt(stranger, new Vector2(4.6f, 4));
        Assert.Same(lift.Transform, rider.Transform.Parent);
        Assert.Null(stranger.Transform.Parent);

        finger.MoveTo(1, 4).Rest(); // away from the lift
        Assert.Null(rider.Transform.Parent);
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
        Assert.Equal(["Basket"], burnt); // the log waits until the basket has gone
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
