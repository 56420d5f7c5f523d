using Content;
using Content.Household;
using Content.Water;
using Framework.Custom;
using static Content.Pictures.Harbour;

namespace Play;

/// <summary>
/// Tests fishing rods beside a pond with two fish. After a tap on a rod, its line goes down. The fish that likes the rod's bait comes to
/// the hook, and the line comes up with it. One rod lies in a holder on a pier; the other one is in the hand of Max, who sits at the pond's
/// edge.
/// </summary>
public class FishingTests() : PropTest(FurnishRoom)
{
    private const string LONG_ROD = "Fishing rod"; // Max holds it; the clownfish likes its worm
    private const string SHORT_ROD = "Short fishing rod"; // is in the holder; the tang likes its shrimp
    private const float LOWERING_SECONDS = 1.2f; // until the line is down
    private const float MAX_CATCH_SECONDS = 40;

    private static Talloway15FishMovement School => Find<Talloway15FishMovement>();

    private static IEnumerable<string> SwimmingFish => School.individualFishes.Select(fish => fish.transform.Name);

    private static void FurnishRoom(Stage room)
    {
        Talloway15FishMovement school = AddPond(room, left: 600, right: 1300);
        room.FishIn(school);
        room.AddGroup("Pier", 560, 300).AddRodHolder(0, 0).AddToy(Rods.NewShortRod(Bait.Shrimp));
        Holder edge = room.AddGroup("Edge", 840, 430).AllowsFishing().AddSeat(0, 0);
        edge.AddPerson(Cast.Max).Holds(Rods.NewLongRod(Bait.Worm));
        room.AddToy(FishingGear.NewBaitBox(Bait.Worm, Bait.Shrimp, Bait.Bread, Bait.Weed), 160, 740);
        room.AddToy(FishingGear.Bucket, 300, 740);
        room.AddToy(Baskets.FishCrate, 420, 740);
        room.AddToy(FishingGear.NewNet(), 420, 640);
    }

    /// <summary>Adds water with a tang that likes shrimps, and a clownfish that likes worms.</summary>
    private static Talloway15FishMovement AddPond(Stage room, float left, float right)
    {
        Piece water = room.AddGroup("Pond", (left + right) / 2, 660);
        Holder inside = new Holder(water, Board.Box(0, 0, right - left, 120), SocketTagValues.MISC_AQUARIUM).Capacity(SocketBase.UNLIMITED);
        inside.Snapping(ReceiveData.SnapAxisMode.None, ReceiveData.SnapAxisMode.None);
        Talloway15FishMovement school = water.Add<Talloway15FishMovement>();
        school.fishesParent = water.Transform;
        school.waterCollider = (BoxCollider2D)inside.Zone.zoneCollider;
        school.moveOnY = true;
        AddFish(FishTang, Bait.Shrimp);
        AddFish(FishClownfish, Bait.Worm);
        return school;

        void AddFish(Picture picture, Bait bait) =>
            school.AddNewFish(inside.AddToy(Content.Toy.FromPicture(picture, Stuff.Food).LikesBait(bait)).Transform);
    }

    [Theory, InlineData(LONG_ROD, "fish-clownfish"), InlineData(SHORT_ROD, "fish-tang")]
    public void After_a_tap_a_rod_catches_one_fish_after_the_other_that_likes_its_bait(string rod, string fish)
    {
        Tap(Toy(rod));
        AwaitCatch(rod);
        Assert.Equal(fish, Hook(rod).Elements[0].Name);
        Assert.DoesNotContain(fish, SwimmingFish);
        Assert.InRange(TiltOf(Toy(fish)), 89, 91); // it hangs with its mouth up

        // As soon as the hook is free, the line goes down again.
        Carry(Toy(fish), Part<Socket>("Fish bucket/Inside"));
        Assert.True(Toy(fish).GetComponent<DraggableSocketHandler>()!.InSocket);
        AssertLineIsDown(rod);
        Carry(Toy(fish), 1000, 660); // back into the pond
        AwaitCatch(rod);
    }

    [Theory, InlineData(LONG_ROD, "fish-clownfish"), InlineData(SHORT_ROD, "fish-tang")]
    public void If_another_got_the_fish_or_it_was_not_there_yet_the_next_one_comes(string rod, string fish)
    {
        // Somebody else has taken out the only fish that likes the bait, so the line stays down.
        Draggable likesBait = Toy(fish);
        School.fishesParent.GetComponent<Socket>()!.TryToRemove(likesBait, drop: false);
        likesBait.Transform.PositionXY = Board.Point(60, 500);
        Tap(Toy(rod));
        WaitSeconds(14); // longer than a catch takes
        Assert.Equal(0, Hook(rod).Count);
        AssertLineIsDown(rod);

        Carry(likesBait, 1100, 660); // back into the pond
        AwaitCatch(rod);
    }

    [Theory, InlineData(LONG_ROD, "fish-clownfish"), InlineData(SHORT_ROD, "fish-tang")]
    public void A_rod_whose_hook_a_finger_holds_into_the_water_catches_a_fish(string rod, string fish)
    {
        Finger finger = Hold(Toy(rod), Board.Point(800, 640));
        Vector2 hookIntoWater = Board.Point(900, 660) - Hook(rod).Transform.PositionXY;
        finger.MoveTo(finger.WorldPoint + hookIntoWater);
        WaitUntil(() => Hook(rod).Count > 0, maxSeconds: 8);
        finger.MoveTo(finger.WorldPoint - hookIntoWater).Rest(8).Up();
        WaitSeconds(1);
        Assert.Equal(fish, Assert.Single(Hook(rod).Elements).Name);
    }

    [Fact]
    public void The_line_comes_up_when_who_holds_it_is_carried_off_and_when_its_bait_is_taken()
    {
        // Max leaves the pond with his rod, and no fish follows the hook.
        SendFishFarAway();
        Tap(Toy(LONG_ROD));
        WaitSeconds(LOWERING_SECONDS);
        AssertLineIsDown(LONG_ROD);
        Carry(Toy("Max"), 500, 730);
        WaitSeconds(12);
        AssertLineIsUp(LONG_ROD);
        Assert.Contains("fish-clownfish", SwimmingFish);

        // The other rod loses its bait, and gets another one.
        SendFishFarAway();
        Tap(Toy(SHORT_ROD));
        WaitSeconds(LOWERING_SECONDS);
        Draggable bait = Toy(SHORT_ROD).GetComponentsBelow<Draggable>()[1]; // the first one is the rod itself
        Carry(bait, 200, 600);
        AssertLineIsUp(SHORT_ROD);
        Carry(Toy("Bait: bread"), Part<Socket>("Short fishing rod/Bait"));
        WaitSeconds(LOWERING_SECONDS);
        AssertLineIsDown(SHORT_ROD);
    }

    [Theory, InlineData(LONG_ROD, false), InlineData(SHORT_ROD, true)]
    public void A_line_that_is_down_when_the_child_leaves_catches_something_all_the_same(string rod, bool staysDown)
    {
        SendFishFarAway();
        Tap(Toy(rod));
        WaitSeconds(1.5f);
        PauseAndResume();
        WaitSeconds(2);
        AssertLineIsDown(rod);

        // After a restart, the rod in the holder goes on fishing. Max has wound up his line, and needs another tap.
        Restart();
        School.speedInterval = Vector2.One; // units a second: the fish swim again
        Assert.Equal(staysDown, LengthOfLine(rod) > 2);
        if (!staysDown) Tap(Toy(rod));
        AwaitCatch(rod);

        LeaveAndComeBack();
        Assert.Equal(1, Hook(rod).Count);
        Carry(Hook(rod).Elements[0].GetComponent<Draggable>()!, 1000, 660); // back into the pond
        AwaitCatch(rod);
    }

    [Fact]
    public void In_a_right_hand_a_rod_points_away_from_the_body_too()
    {
        Carry(Toy(SHORT_ROD), Part<Socket>("Max/Hand Right Socket"));
        Assert.True(Part<Transform>("Short fishing rod/Tip").X < Part<Transform>("Max/Hand Right Socket").X);
    }

    [Fact]
    public void An_angler_who_is_called_to_a_place_without_fish_has_the_line_up()
    {
        SendFishFarAway();
        Carry(Toy("Max/Fishing rod"), 200, 600); // Max needs no second rod
        Carry(Toy(SHORT_ROD), Part<Socket>("Max/Hand Right Socket"));
        WaitSeconds(1);
        AssertLineIsDown(SHORT_ROD);
        Enter(Cellar.Definition);
        CallPerson(Cast.Max, Here.Place.Point(700, 500));
        AssertLineIsUp(SHORT_ROD);
    }

    [Fact]
    public void A_rod_that_was_shut_away_when_the_room_was_entered_fishes_too()
    {
        Toy(SHORT_ROD).GameObject.IsActiveSelf = false; // as if it lay in a closed box
        LeaveAndComeBack();
        Toy(SHORT_ROD).GameObject.IsActiveSelf = true;
        Tick();
        Tap(Toy(SHORT_ROD));
        AwaitCatch(SHORT_ROD);
    }

    [Fact]
    public void A_net_scoops_up_a_fish_that_is_touched_with_it()
    {
        const int MAX_MOVES = 200; // for the net to follow the fish until it has caught it

        Transform fish = Toy("fish-tang").Transform;
        Finger finger = Hold(Toy("Landing net"), new Vector2(9, 1));
        for (int move = 0; move < MAX_MOVES; move++)
        {
            if (Part<Socket>("Landing net/Hook").Count > 0) break;
            finger.MoveTo(fish.PositionXY, frames: 3);
        }
        finger.MoveTo(Board.Point(560, 700)).Up();
        WaitSeconds(1);
        Assert.Equal(1, Part<Socket>("Landing net/Hook").Count);
    }

    private static Socket Hook(string rod) => Part<Socket>($"{rod}/Bait/Hook");

    /// <summary>Returns how far the end of a rod's line hangs below its tip, in units.</summary>
    private static float LengthOfLine(string rod) => -Part<Transform>($"{rod}/End").LocalY;

    private static void AssertLineIsUp(string rod) => Assert.InRange(LengthOfLine(rod), 0.5f, 1);

    private static void AssertLineIsDown(string rod) => Assert.InRange(LengthOfLine(rod), 2, 6);

    /// <summary>Moves all fish to the right end of the pond, and lets them hardly move there, so that none bites too soon.</summary>
    private void SendFishFarAway()
    {
        WaitSeconds(1);
        School.ToggleMovementForAll(false);
        School.speedInterval = new Vector2(0.01f); // units a second
        foreach (Draggable fish in School.GetComponentsBelow<Draggable>()) fish.Transform.X = 12.5f;
    }

    /// <summary>Waits until a fish is on the hook, and asserts that the line then comes up.</summary>
    private void AwaitCatch(string rod)
    {
        WaitUntil(() => Hook(rod).Count > 0, MAX_CATCH_SECONDS);
        WaitSeconds(1.5f);
        AssertLineIsUp(rod);
    }
}
