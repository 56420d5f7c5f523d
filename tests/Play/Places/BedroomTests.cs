using Content;
using Framework.Extensions;

namespace Play;

public class BedroomTests() : PlaceTest(Bedroom.Definition)
{
    private static Draggable Poppy => Toy("Poppy");

    private static List<Socket> HooksInView => Part<Scrollable>("Wardrobe/Row").GetComponentsBelow<Socket>();

    [Fact]
    public void The_rail_slides_on_by_one_and_takes_an_outfit_back()
    {
        List<Socket> before = HooksInView;
        Tap("arrow-right");
        WaitSeconds(0.5f);
        Assert.Equal(3, HooksInView.Count);
        Assert.Equal(before[1..], HooksInView[..2]);

        Carry(Toy("pullover"), 1700, 740);
        Assert.Equal(0, before[1].Count);
        Carry(Toy("pullover"), before[1].Transform.PositionXY - new Vector2(0, 1.2f));
        LeaveAndComeBack();
        Assert.Equal([1, 1, 1], HooksInView.Select(hook => hook.Count));
    }

    [Fact]
    public void In_bed_the_hat_stays_on_the_toy_drops_and_the_blanket_rises_until_the_sleeper_gets_up()
    {
        Wear("crown", "Hat");
        Wear("yo-yo", "Hand Left");
        Carry(Poppy, All<Socket>().Single(bed => bed.Transform.Parent!.Name == "Bunk bed" && bed.Count == 0));
        LeaveAndComeBack();
        Assert.True(IsShown("Poppy/crown"));
        Assert.True(IsShown("bunk-lower-blanket-full"));
        Assert.False(Toy("yo-yo").Transform.IsChildOf(Poppy.Transform));

        Carry(Poppy, 2700, 660);
        Assert.True(IsShown("Poppy/crown"));
        Assert.False(IsShown("bunk-lower-blanket-full"));
    }

    [Theory]
    [InlineData("Bed", "bed-adult-blanket-full")]
    [InlineData("Double bed", "double-bed-blanket-full")]
    public void A_ball_dropped_on_a_bed_lies_on_the_blanket_and_not_hidden_under_it(string name, string blanket)
    {
        SpriteRenderer cover = Part<SpriteRenderer>($"{name}/{blanket}");
        Draggable ball = Toy("soccer-ball");

        Carry(ball, cover.Transform.PositionXY + Board.Offset(60, -200));
        LeaveAndComeBack();

        Transform mattress = Toy("soccer-ball").Transform.Parent!;
        cover = Part<SpriteRenderer>($"{name}/{blanket}");
        Assert.Equal(cover.Transform.Parent, mattress.Parent);
        Assert.True(mattress.GetRequiredComponent<SortingGroup>().SortingOrder > cover.SortingOrder);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_was_found_asleep_gets_up_with_arms_hanging(bool afterRestart)
    {
        const float MOST_TILT = 17; // degrees that a hanging arm may lean to either side
        if (afterRestart) Restart();
        Assert.False(IsShown("Uncle/Ring/Laugh"));

        Carry(Toy("Uncle"), 900, 610);
        Assert.All(["Left", "Right"], side => Assert.InRange(TiltOf(Part<Transform>($"Uncle/Arm {side}")), -MOST_TILT, MOST_TILT));
    }

    [Fact]
    public void A_second_one_sleeps_beside_Uncle_under_a_quilt_that_covers_whoever_is_there_also_after_a_restart()
    {
        SpriteRenderer halfQuilt = Part<SpriteRenderer>("double-bed-blanket-half");
        Assert.True(halfQuilt is { IsEnabled: true, FlipX: false });

        Carry(Toy("Noor"), 980, 442);
        Assert.False(halfQuilt.IsEnabled);
        Assert.True(Part<SpriteRenderer>("double-bed-blanket-full").IsEnabled);
        WaitSeconds(1);
        Assert.Equal(0, Toy("Noor").Transform.Angle, tolerance: 0.1f);

        Carry(Toy("Uncle"), 1300, 740);
        Restart();
        Assert.True(Part<SpriteRenderer>("double-bed-blanket-half") is { IsEnabled: true, FlipX: true } && Person("Noor").isSleeping);
        Assert.Equal(0, Toy("Noor").Transform.Angle, tolerance: 0.1f);
    }

    [Fact]
    public void Somebody_let_go_at_the_screen_goes_behind_it()
    {
        Carry(Poppy, 4360, 530);

        Assert.True(Part<Socket>("Screen/Behind").IsHoldingMe(Poppy.GameObject));
    }

    [Fact]
    public void One_glove_dresses_both_hands_and_comes_off_both()
    {
        Tap("drawer-mitten-closed");
        Wear("glove", "Glove Right");
        LeaveAndComeBack();
        Assert.Equal(2, All<Gloves>().Count(glove => glove.Transform.IsChildOf(Poppy.Transform)));

        Press(SocketOnPoppy("Glove Left").GetComponentBelow<Draggable>()!).MoveTo(Board.Point(800, 720), frames: 10).Rest().Up();
        WaitSeconds(1);
        Assert.False(Assert.Single(All<Gloves>()).Transform.IsChildOf(Poppy.Transform));
    }

    [Fact]
    public void Socks_twinkle_only_as_a_pair()
    {
        Wear("sock-left", "Shoe Left");
        Assert.False(IsShown("sock-left/Stream"));
        Wear("sock-right", "Shoe Right");
        Assert.True(IsShown("sock-left/Stream") && IsShown("sock-right/Stream"));

        Carry(Toy("sock-right"), 800, 740);
        Assert.False(IsShown("sock-left/Stream") || IsShown("sock-right/Stream"));
    }

    [Fact]
    public void A_hat_held_over_a_hat_shows_in_its_place_until_it_is_moved_away()
    {
        Wear("crown", "Hat");
        Finger finger = Hold(Toy("cap"), SocketOnPoppy("Hat").Transform.PositionXY);
        Assert.False(IsShown("crown"));

        finger.MoveTo(Board.Point(900, 720), frames: 5).Rest().Up();
        Assert.True(IsShown("Poppy/crown"));
        Assert.Equal(1, SocketOnPoppy("Hat").Count);
    }

    [Fact]
    public void The_hair_comes_back_only_when_hood_and_headscarf_are_both_off()
    {
        Wear("headscarf", "Wig");
        Wear("hood", "Hat");
        LeaveAndComeBack();
        Carry(Toy("hood"), 900, 720);
        Assert.False(IsShown("Poppy/Hair"));

        Carry(Toy("headscarf"), 300, 720);
        Assert.True(IsShown("Poppy/Hair"));
    }

    [Fact]
    public void The_hair_dryer_turns_to_a_head_and_blows()
    {
        Finger finger = Hold(Toy("hair-dryer"), SocketOnPoppy("Wig").Transform.PositionXY + new Vector2(-0.7f, 1));
        finger.MoveOnScreenTo(finger.Stroke.Position - new Vector2(0, 30), frames: 15); // the hair dryer turns only while it is moved
        Assert.True(Part<ParticleSystemEntity>("hair-dryer/Stream").IsEmitting);
        Assert.Equal(-45, TiltOf(PictureOf("hair-dryer")), tolerance: 3f); // it blows down to the right

        finger.MoveTo(Board.Point(900, 720), frames: 5).Rest();
        Assert.False(Part<ParticleSystemEntity>("hair-dryer/Stream").IsEmitting);
    }

    [Fact]
    public void The_cloth_doll_wears_a_hat_that_is_whole_again_afterwards()
    {
        Carry(Toy("Cloth doll"), 3450, 730);
        Carry(Toy("crown"), Part<Socket>("Cloth doll/Hat Socket"));
        Assert.True(IsShown("Cloth doll/crown"));
        Assert.InRange(Toy("crown").Transform.WorldScale.Y, 0.1f, 0.9f);

        Carry(Toy("crown"), 2700, 730);
        AssertNear(Vector2.One, Toy("crown").Transform.WorldScale.XY(), within: 0.01f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Shut_into_a_drawer_the_music_box_plays_on_when_that_is_opened(bool restart)
    {
        RemoveEverybody();
        Tap(Toy("Music box"));
        Tap("Bedside table/Drawer/drawer-closed");
        Transform tray = Part<Socket>("Bedside table/Drawer/Open/Tray/Inside").Transform;
        Carry(Toy("Music box"), tray.PositionXY + new Vector2(0, 0.1f));
        Tap("Bedside table/Drawer/Open/Tray/drawer-open-front");
        if (restart) Restart();
        Assert.Equal(0, CountPlaying(Sounds.Music.MusicBox));

        Tap("Bedside table/Drawer/drawer-closed");
        Assert.Equal(1, CountPlaying(Sounds.Music.MusicBox));
        WaitSeconds(0.2f);
        Assert.NotEqual(0, TiltOf(Part<Transform>("music-box-dancer")), tolerance: 1);
    }

    [Fact]
    public void What_is_behind_the_sliding_door_is_out_of_reach_while_it_is_shut_and_never_lost()
    {
        Tap("Hat cupboard/Door");
        WaitSeconds(1);
        Assert.Null(Reach.FindTouchableSpot(Toy("cat-ears")));
        Restart();
        Assert.NotNull(Reach.FindTouchableSpot(Toy("cat-ears")));
    }

    private static Socket SocketOnPoppy(string name) => Part<Socket>($"Poppy/{name} Socket");

    private void Wear(string toy, string socketName)
    {
        string kind = socketName.Split(' ')[0]; // "Hand" for "Hand Left": a toy may as well go to the other side of a pair
        Carry(Toy(toy), SocketOnPoppy(socketName));
        Assert.Contains($"/{kind} ", Toy(toy).Transform.Path);
    }
}
