using Content;
using Content.Household;
using Content.Water;
using Framework.Custom;
using static Content.Pictures.Harbour;

namespace Play;

public class FishingTests() : PropTest(FurnishRoom)
{
    private static Talloway15FishMovement School => Find<Talloway15FishMovement>();

    private static IEnumerable<string> Swimming => School.individualFishes.Select(fish => fish.transform.Name);

    private static void FurnishRoom(Stage room)
    {
        Talloway15FishMovement school = room.AddPond(600, 1300);
        room.FishIn(school);
        room.AddGroup("Pier", 560, 300).AddRodHolder(0, 0).AddToy(Rods.NewShortRod(Bait.Shrimp));
        Holder edge = room.AddGroup("Edge", 840, 430).AllowsFishing().AddSeat(0, 0);
        edge.AddPerson(Cast.Max).Holds(Rods.NewLongRod(Bait.Worm));
        room.AddToy(FishingGear.NewBaitBox(Bait.Worm, Bait.Shrimp, Bait.Bread, Bait.Weed), 160, 740);
        room.AddToy(FishingGear.Bucket, 300, 740);
        room.AddToy(Baskets.FishCrate, 420, 740);
        room.AddToy(FishingGear.NewNet(), 420, 640);
    }

    [Theory, InlineData("Fishing rod", "fish-clownfish"), InlineData("Short fishing rod", "fish-tang")]
    public void After_a_tap_a_rod_catches_one_fish_after_the_other_that_likes_its_bait(string rod, string fish)
    {
        Tap(Toy(rod));
        AwaitCatch(rod);
        Assert.Equal(fish, Hook(rod).Elements[0].Name);
        Assert.DoesNotContain(fish, Swimming);
        Assert.InRange(TiltOf(Toy(fish)), 89, 91);

        Carry(Toy(fish), Part<Socket>("Fish bucket/Inside"));
        Assert.True(Toy(fish).GetComponent<DraggableSocketHandler>()!.InSocket);
        AssertLineIsDown(rod);
        Carry(Toy(fish), 1000, 660);
        AwaitCatch(rod);
    }

    [Theory, InlineData("Fishing rod"), InlineData("Short fishing rod")]
    public void If_another_got_the_fish_or_it_was_not_there_yet_the_next_one_comes(string rod)
    {
        Draggable fish = Toy(rod == "Fishing rod" ? "fish-clownfish" : "fish-tang");
        School.fishesParent.GetComponent<Socket>()!.TryToRemove(fish, drop: false);
        fish.Transform.PositionXY = Board.Point(60, 500);
        Tap(Toy(rod));
        WaitSeconds(14);
        Assert.Equal(0, Hook(rod).Count);
        AssertLineIsDown(rod);

        Carry(fish, 1100, 660);
        AwaitCatch(rod);
    }

    [Theory, InlineData("Fishing rod", "fish-clownfish"), InlineData("Short fishing rod", "fish-tang")]
    public void A_rod_whose_hook_a_finger_holds_into_the_water_catches_a_fish(string rod, string fish)
    {
        Finger finger = Hold(Toy(rod), Board.Point(800, 640));
        Vector2 way = Board.Point(900, 660) - Hook(rod).Transform.PositionXY;
        finger.MoveTo(finger.WorldPoint + way);
        WaitUntil(() => Hook(rod).Count > 0, maxSeconds: 8);
        finger.MoveTo(finger.WorldPoint - way).Rest(8).Up();
        WaitSeconds(1);
        Assert.Equal(fish, Assert.Single(Hook(rod).Elements).Name);
    }

    [Fact]
    public void The_line_comes_up_when_who_holds_it_is_carried_off_and_when_its_bait_is_taken()
    {
        SendFishFarAway();
        Tap(Toy("Fishing rod"));
        WaitSeconds(1.2f);
        AssertLineIsDown("Fishing rod");
        Carry(Toy("Max"), 500, 730);
        WaitSeconds(12);
        Assert.InRange(LineOf("Fishing rod"), 0.5f, 1);
        Assert.Contains("fish-clownfish", Swimming);

        SendFishFarAway();
        Tap(Toy("Short fishing rod"));
        WaitSeconds(1.2f);
        Carry(Toy("Short fishing rod").GetComponentsBelow<Draggable>()[1], 200, 600);
        Assert.InRange(LineOf("Short fishing rod"), 0.5f, 1);
        Carry(Toy("Bait: bread"), Part<Socket>("Short fishing rod/Bait"));
        WaitSeconds(1.2f);
        AssertLineIsDown("Short fishing rod");
    }

    [Theory, InlineData("Fishing rod", false), InlineData("Short fishing rod", true)]
    public void A_line_that_is_down_when_the_child_leaves_catches_something_all_the_same(string rod, bool staysDown)
    {
        SendFishFarAway();
        Tap(Toy(rod));
        WaitSeconds(1.5f);
        PauseAndResume();
        WaitSeconds(2);
        AssertLineIsDown(rod);

        Restart();
        School.speedInterval = Vector2.One;
        Assert.Equal(staysDown, LineOf(rod) > 2);
        if (!staysDown) Tap(Toy(rod));
        AwaitCatch(rod);
        LeaveAndComeBack();
        Assert.Equal(1, Hook(rod).Count);
        Carry(Hook(rod).Elements[0].GetComponent<Draggable>()!, 1000, 660);
        AwaitCatch(rod);
    }

    [Fact]
    public void In_a_right_hand_a_rod_points_away_from_the_body_too()
    {
        Carry(Toy("Short fishing rod"), Part<Socket>("Max/Hand Right Socket"));
        Assert.True(Part<Transform>("Short fishing rod/Tip").X < Part<Transform>("Max/Hand Right Socket").X);
    }

    [Fact]
    public void An_angler_who_is_called_to_a_place_without_fish_has_the_line_up()
    {
        SendFishFarAway();
        Carry(Toy("Max/Fishing rod"), 200, 600);
        Carry(Toy("Short fishing rod"), Part<Socket>("Max/Hand Right Socket"));
        WaitSeconds(1);
        AssertLineIsDown("Short fishing rod");
        Enter(Cellar.Definition);
        CallPerson(Cast.Max, Here.Place.Point(700, 500));
        Assert.InRange(LineOf("Short fishing rod"), 0.5f, 1);
    }

    [Fact]
    public void A_rod_that_was_shut_away_when_the_room_was_entered_fishes_too()
    {
        Toy("Short fishing rod").GameObject.IsActiveSelf = false;
        LeaveAndComeBack();
        Toy("Short fishing rod").GameObject.IsActiveSelf = true;
        Tick();
        Tap(Toy("Short fishing rod"));
        AwaitCatch("Short fishing rod");
    }

    [Fact]
    public void A_net_scoops_up_a_fish_that_is_touched_with_it()
    {
        Transform fish = Toy("fish-tang").Transform;
        Finger finger = Hold(Toy("Landing net"), new Vector2(9, 1));
        for (int i = 0; i < 200 && Part<Socket>("Landing net/Hook").Count == 0; i++) finger.MoveTo(fish.PositionXY, frames: 3);
        finger.MoveTo(Board.Point(560, 700)).Up();
        WaitSeconds(1);
        Assert.Equal(1, Part<Socket>("Landing net/Hook").Count);
    }

    /// <summary>So that none touches the hook too soon.</summary>
    private void SendFishFarAway()
    {
        WaitSeconds(1);
        School.ToggleMovementForAll(false);
        School.speedInterval = new Vector2(0.01f);
        foreach (Draggable fish in School.GetComponentsBelow<Draggable>()) fish.Transform.X = 12.5f;
    }

    private static Socket Hook(string rod) => Part<Socket>($"{rod}/Bait/Hook");

    private static float LineOf(string rod) => -Part<Transform>($"{rod}/End").LocalY;

    private static void AssertLineIsDown(string rod) => Assert.InRange(LineOf(rod), 2, 6);

    private void AwaitCatch(string rod)
    {
        WaitUntil(() => Hook(rod).Count > 0, maxSeconds: 40);
        WaitSeconds(1.5f);
        Assert.InRange(LineOf(rod), 0.5f, 1);
    }
}

internal static class Ponds
{
    public static Talloway15FishMovement AddPond(this Stage room, float left, float right)
    {
        Piece water = room.AddGroup("Pond", (left + right) / 2, 660);
        Holder inside = new Holder(water, Board.Box(0, 0, right - left, 120), SocketTagValues.MISC_AQUARIUM).Capacity(SocketBase.UNLIMITED);
        inside.Snapping(ReceiveData.SnapAxisMode.None, ReceiveData.SnapAxisMode.None);
        Talloway15FishMovement school = water.Add<Talloway15FishMovement>();
        school.fishesParent = water.Transform;
        school.waterCollider = (BoxCollider2D)inside.Zone.zoneCollider;
        school.moveOnY = true;
        foreach ((Picture picture, Bait bait) in new (Picture, Bait)[] { (FishTang, Bait.Shrimp), (FishClownfish, Bait.Worm) })
            school.AddNewFish(inside.AddToy(Toy.FromPicture(picture, Stuff.Food).LikesBait(bait)).Transform);
        return school;
    }
}
