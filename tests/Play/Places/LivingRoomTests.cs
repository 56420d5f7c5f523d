using Content;
using Framework.Actions;
using LanguageLocalization;

namespace Play;

/// <summary>Tests where things come to rest in the living room, the signpost to other places, and small furniture.</summary>
public class LivingRoomTests() : PlaceTest(LivingRoom.Definition)
{
    private static Draggable Ball => Toy("soccer-ball");

    /// <param name="x">Where the ball is let go, in pixels from the left.</param>
    /// <param name="y">Where the ball is let go, in pixels from the top.</param>
    /// <param name="surface">Where the ball comes to rest: a piece of furniture and the name of its board, or a strip of the floor.</param>
    /// <param name="restsAtY">Where the ball comes to rest, in pixels from the top.</param>
    [Theory]
    [InlineData(1086, 400, "Table/Shelf", 656)]
    [InlineData(1086, 664, "Table/Shelf", 656)] // a little below the board
    [InlineData(900, 250, "Bookcase/Shelf", 293)]
    [InlineData(900, 335, "Bookcase/Shelf", 293)] // the ball is held before that board
    [InlineData(900, 360, "Bookcase/Shelf", 385)] // the ball is held below that board, and falls onto the next
    [InlineData(1290, 400, "Sofa/Shelf", 562)]
    [InlineData(1290, 640, "Floor at 658", 658)] // before the sofa, not behind it
    [InlineData(2310, 520, "Sideboard/Shelf", 554.5f)] // a shut cupboard opens for the ball
    [InlineData(2501, 300, "Floor at 614", 614)] // not into the crack between two cupboards
    [InlineData(3900, 200, "Floor at 592", 592)]
    [InlineData(1560, 700, "carpet", 700)]
    [InlineData(110, 740, "Floor", 740)]
    public void A_thing_that_is_let_go_comes_to_rest_where_a_child_expects(float x, float y, string surface, float restsAtY)
    {
        RemoveEverybody();
        Carry(Ball, x, y);
        WaitSeconds(3); // the ball bounces

        string[] furnitureAndBoard = surface.Split('/');
        Assert.Contains(furnitureAndBoard[0], Ball.Transform.Path);
        Assert.Equal(furnitureAndBoard[^1], Ball.Transform.Parent!.Name);
        AssertNear(Board.Point(x, restsAtY), Ball.Transform.PositionXY, within: 0.03f);
        Assert.True(IsShown("soccer-ball/Shadow"));
    }

    /// <param name="key">The text on a board of the signpost.</param>
    /// <param name="left">Where the room for the text begins, in pixels from the post.</param>
    /// <param name="right">Where that room ends: at the board's badge, or where the board gets narrower.</param>
    [Theory]
    [InlineData("sign_welcome", -84, 68)]
    [InlineData("sign_kitchen", -84, 68)]
    [InlineData("sign_outside", -73, 84)]
    public void Every_language_fits_on_the_signs(string key, float left, float right)
    {
        MeshRenderer writing = All<MeshRenderer>().Single(text => text.Name == key);
        float post = writing.Transform.Parent!.X;
        Assert.All(Enum.GetValues<Language>(), language =>
        {
            Localization.Instance!.SelectedLanguage = language;
            Assert.InRange(writing.Bounds.Min.X, post + Board.Units(left), post);
            Assert.InRange(writing.Bounds.Max.X, post, post + Board.Units(right));
        });
    }

    [Fact]
    public void A_board_leads_where_it_points_but_not_if_the_room_is_slid_from_there()
    {
        foreach (PlaceDefinition to in new PlaceDefinition[] { Kitchen.Definition, Street.Definition })
        {
            Finger finger = Press(BoardTo(to));
            finger.MoveTo(finger.WorldPoint + new Vector2(2, 0), frames: 8).Up(); // slides the room
            AssertStaysIn(LivingRoom.Definition, seconds: 1);

            Tap(BoardTo(to));
            AwaitRoom(to);
            GoTo(LivingRoom.Definition);
        }

        static Clickable BoardTo(PlaceDefinition to) =>
            All<Signboard>().Single(board => board.goToRoom == to.Value).GetRequiredComponent<Clickable>();
    }

    [Fact]
    public void Somebody_who_is_let_go_high_up_at_the_end_of_the_room_lands_right_there()
    {
        Vector2 end = Board.Point(10, 60); // above the door
        Carry(Toy("Zuri"), end);

        Assert.InRange(Toy("Zuri").Transform.X - end.X, -0.5f, 0.5f);
    }

    [Fact]
    public void A_thing_that_is_falling_when_the_child_leaves_for_a_narrower_room_is_there_on_the_way_back()
    {
        Hold(Ball, Board.Point(Bathroom.Definition.Place.Width + 20, 80)).Up(); // further right than the bathroom goes
        Enter(Bathroom.Definition);
        Enter(LivingRoom.Definition);
        WaitSeconds(2);

        Assert.NotNull(Ball.Transform.Parent!.GetComponent<PlacementCollider>());
    }

    [Fact]
    public void The_sofa_glows_under_the_teddy_and_seats_him_and_he_stays_there()
    {
        RemoveEverybody();
        Finger finger = Hold(Toy("teddy-bear"), Part<Socket>("Sofa/Seat").Transform.PositionXY);
        Assert.True(IsShown("sofa-glow"));
        Assert.False(IsShown("teddy-bear/Shadow"));

        finger.Up();
        LeaveAndComeBack();

        Assert.False(IsShown("sofa-glow"));
        Assert.True(Part<Socket>("Sofa/Seat").IsHoldingMe(Toy("teddy-bear").GameObject));
    }

    [Fact]
    public void A_free_hook_takes_what_hangs_and_nothing_else()
    {
        Socket hook = All<Socket>().Single(socket => socket is { Name: "Hook", Count: 0 });

        Carry(Ball, hook);
        Assert.Equal(0, hook.Count);

        Carry(Toy("scarf"), hook);
        Assert.True(hook.IsHoldingMe(Toy("scarf").GameObject));
    }

    [Fact]
    public void Toys_look_over_the_rim_of_the_trunk_and_come_out_again()
    {
        RemoveEverybody();
        Socket trunk = Part<Socket>("Trunk/Inside");
        Carry(Ball, trunk.Transform.PositionXY + new Vector2(0, 0.3f));
        Assert.True(trunk.IsHoldingMe(Ball.GameObject));
        Carry(Ball, 1100, 740);
        Assert.StartsWith("Floor", Ball.Transform.Parent!.Name);
    }

    [Theory, InlineData("jar"), InlineData("umbrella"), InlineData("yo-yo"), InlineData("robot")]
    public void What_goes_into_the_bin_grows_back_in_its_place(string name)
    {
        Vector2 home = Toy(name).Transform.PositionXY;
        Vector2 fromMiddleToPivot = home - Toy(name).draggableCollider.Bounds.Center.XY();
        Vector2 bin = Part<Zone>("Bin/Inside").zoneCollider.Bounds.Center.XY();

        Carry(Toy(name), bin + fromMiddleToPivot);
        Assert.False(IsShown(name));

        WaitSeconds(32); // what was thrown away comes back after 30 seconds
        AssertNear(home, Toy(name).Transform.PositionXY, within: 0.03f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(name)));
    }

    [Fact]
    public void A_drawer_keeps_what_is_shut_in_it_over_a_restart()
    {
        Carry(Ball, Part<Socket>("Drawer/Inside"));
        Tap("sideboard-lower-drawer-open-front");
        Restart();
        Assert.False(IsShown("soccer-ball"));

        Tap("sideboard-lower-drawer-closed");
        WaitSeconds(0.5f);
        Carry(Ball, 110, 740);
        Assert.Equal("Floor", Ball.Transform.Parent!.Name);
    }

    [Fact]
    public void Each_touch_shows_the_next_picture_round_and_round()
    {
        SpriteRenderer canvas = Part<SpriteRenderer>("Boat picture/picture-boat");
        foreach (string next in new string[] { "picture-cat", "picture-balloon", "picture-boat", "picture-cat" })
        {
            Tap("Boat picture");
            Assert.Equal(next, canvas.Sprite!.Name);
        }
    }

    /// <param name="x">Where the rolled-up towel is put down, in pixels from the left.</param>
    [Theory]
    [InlineData(470, true)] // the middle of the mat
    [InlineData(556, false)] // the edge of the mat
    public void The_towel_spreads_out_at_a_tap_only_where_the_mat_has_room(float x, bool spreads)
    {
        Carry(Toy("Towel"), x, 698);
        Assert.False(IsShown("Towel/Flat"));

        Tap(Toy("Towel"));

        Assert.Equal(spreads, IsShown("Towel/Flat"));
    }

    [Fact]
    public void What_is_let_go_at_a_face_falls_before_the_feet_if_both_hands_are_full()
    {
        Draggable pia = Toy("Pia");
        Person("Pia").socketData.handLeft!.HoldMe(Toy("rattle").GameObject);
        Person("Pia").socketData.handRight!.HoldMe(Toy("soccer-ball").GameObject);
        Carry(Toy("custard"), Board.Point(1590, 610)); // Pia's face

        float distanceBelowFeet = pia.supportCollider.Bounds.Min.Y - Toy("custard").Transform.Y;
        Assert.InRange(distanceBelowFeet, 0.01f, 0.3f);
    }

    [Fact]
    public void A_random_sound_stays_behind_in_its_room()
    {
        // The ball hiccups every half second.
        ActionRandomIntervalAudioPlay hiccups = Ball.GameObject.AddComponent<ActionRandomIntervalAudioPlay>();
        hiccups.audioClip = Sounds.Body.Hiccup;
        hiccups.module.playPercentage = 100;
        hiccups.module.playSoundInterval = 0.5f;
        hiccups.Execute();
        WaitUntil(() => CountPlaying(Sounds.Body.Hiccup) == 1, maxSeconds: 1);

        GoTo(MainMenu.Definition);

        AssertStaysSilent(Sounds.Body.Hiccup, seconds: 40);
    }
}
