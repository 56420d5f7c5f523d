using Content;
using Framework.Actions;
using LanguageLocalization;

namespace Play;

public class LivingRoomTests() : PlaceTest(LivingRoom.Definition)
{
    private static Draggable Ball => Toy("soccer-ball");

    /// <param name="x">Where the ball is let go, in pixels from the left.</param>
    /// <param name="y">The same from the top.</param>
    /// <param name="surface">The furniture, if any, and the name of its board, or of the floor.</param>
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

        Assert.Contains(surface.Split('/')[0], Ball.Transform.Path);
        Assert.Equal(surface.Split('/')[^1], Ball.Transform.Parent!.Name);
        AssertNear(Board.Point(x, restsAtY), Ball.Transform.PositionXY, within: 0.03f);
        Assert.True(IsShown("soccer-ball/Shadow"));
    }

    /// <param name="key">The text on a board of the signpost.</param>
    /// <param name="left">Where the room for the text begins, in pixels from the post.</param>
    /// <param name="right">Where it ends: at the board's badge, or where the board gets narrower.</param>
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
            finger.MoveTo(finger.WorldPoint + new Vector2(2, 0), frames: 8).Up();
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
        Vector2 middle = Toy(name).draggableCollider.Bounds.Center.XY();

        Carry(Toy(name), Part<Zone>("Bin/Inside").zoneCollider.Bounds.Center.XY() + home - middle);
        Assert.False(IsShown(name));

        WaitSeconds(32);
        AssertNear(home, Toy(name).Transform.PositionXY, within: 0.03f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(name)));
    }

    [Fact]
    public void The_vase_survives_a_short_drop_breaks_on_a_long_one_and_stands_whole_again_later()
    {
        Vector2 home = Toy("vase").Transform.PositionXY;

        Carry(Toy("vase"), 3900, 550); // close above the floor
        Assert.True(IsShown("vase/Picture"));

        Carry(Toy("vase"), 3900, 250);
        Assert.False(IsShown("vase/Picture"));

        WaitSeconds(40);
        Assert.True(IsShown("vase/Picture"));
        AssertNear(home, Toy("vase").Transform.PositionXY, within: 0.03f);
    }

    [Fact]
    public void The_vase_comes_through_a_door_whole()
    {
        Carry(Toy("vase"), Street.Definition);
        Assert.True(IsShown("vase/Picture"));
    }

    [Fact]
    public void The_pieces_of_the_vase_lie_there_until_it_stands_whole_again()
    {
        Draggable vase = Toy("vase");
        Vector2 home = vase.Transform.PositionXY;
        Carry(vase, Board.Point(300, 200));
        Assert.True(IsShown("vase/Pieces"));

        WaitSeconds(11);
        AssertNear(home, vase.Transform.PositionXY, 0.02f);
        Assert.True(IsShown("vase/Picture") && !IsShown("vase/Pieces"));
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
    public void The_wall_switch_works_all_lamps_and_each_stays_as_it_was_left()
    {
        Assert.True(IsShown("Pendant/Light") && IsShown("Floor lamp/Light"));
        Tap("Wall switch");
        Assert.False(IsShown("Pendant/Light") || IsShown("Floor lamp/Light"));

        Tap("floor-lamp-off");
        Restart();

        Assert.False(IsShown("Pendant/Light"));
        Assert.True(IsShown("Floor lamp/Light"));
    }

    [Fact]
    public void The_lanterns_sleep_until_the_wall_switch_has_put_the_lamps_out_and_on_again()
    {
        Tap("Wall switch");
        Assert.False(IsShown("First lantern/Light"));
        Tap("Wall switch");
        WaitSeconds(1);
        Assert.True(IsShown("First lantern/Light") && IsShown("Second lantern/Light"));
        Tap("Wall switch");
        WaitSeconds(1);
        Assert.False(IsShown("First lantern/Light") || IsShown("Second lantern/Light"));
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

    [Fact]
    public void Curtains_wobble_the_very_first_time_that_they_are_drawn()
    {
        Transform drawn = Part<Transform>("Left window/Curtains/Drawn");
        Matrix4x4 atRest = drawn.LocalToWorld;

        Press(Part<Clickable>("curtain-left-open")).Up();

        WaitUntil(() => drawn.LocalToWorld != atRest, maxSeconds: 0.5f);
        WaitUntil(() => drawn.LocalToWorld == atRest, maxSeconds: 2);
    }

    [Theory, InlineData(470, true), InlineData(556, false)]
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
        Carry(Toy("custard"), Board.Point(1590, 610));

        Assert.InRange(pia.supportCollider.Bounds.Min.Y - Toy("custard").Transform.Y, 0.01f, 0.3f);
    }

    [Fact]
    public void Curtains_go_the_way_that_a_finger_pulls_them_and_the_room_stays()
    {
        PullToTheRight("curtain-left-open");
        Assert.True(IsShown("curtain-left-half"));
        PullToTheRight("curtain-left-half");
        Assert.True(IsShown("curtain-left-half"));
        PullToTheRight("curtain-right-half");
        Assert.True(IsShown("curtain-left-open"));

        void PullToTheRight(string curtain)
        {
            Finger finger = Press(Part<Clickable>(curtain));
            float viewX = Camera.Main!.Transform.X;
            finger.MoveTo(finger.WorldPoint + new Vector2(1.5f, 0), frames: 10).Rest().Up();
            WaitSeconds(0.3f);
            Assert.Equal(viewX, Camera.Main.Transform.X);
        }
    }

    [Fact]
    public void A_finger_that_pulls_on_beyond_the_curtains_slides_the_room()
    {
        Finger finger = Press(Part<Clickable>("curtain-left-open"));
        float before = Camera.Main!.Transform.X;
        finger.MoveTo(finger.WorldPoint - new Vector2(4, 0), frames: 20).Up();
        Assert.True(Camera.Main.Transform.X > before + 1);
    }

    [Fact]
    public void The_bell_wakes_a_lantern_and_the_second_follows_while_the_heart_is_red()
    {
        Ring();
        Assert.Equal((true, true), Awake());
        LeaveAndComeBack();
        FlatLightReceiver paper = Part<FlatLightReceiver>("First lantern/Ball"); // the lantern's paper, which glows by itself
        Assert.Equal(Color.Hex(0xffd24a), Part<SpriteRenderer>("First lantern/lantern-paper").GetUnlitColor());
        Assert.Equal(1, paper.SelfLight);
        Assert.Equal("", Part<TextMesh>("First lantern/Lettering").Text);

        Ring();
        Assert.Equal((false, false), Awake());
        Assert.Equal("z Z", Part<TextMesh>("First lantern/Lettering").Text);

        Tap("Heart");
        Ring();
        Assert.Equal((true, false), Awake());

        void Ring()
        {
            Tap("Bell");
            WaitSeconds(1);
        }

        static (bool, bool) Awake() => (IsShown("First lantern/Light"), IsShown("Second lantern/Light"));
    }

    [Fact]
    public void The_window_in_a_door_is_dark_until_daybreak_if_the_room_behind_it_was_left_dark()
    {
        Sky.SetDayTime(false);
        WaitSeconds(2);
        float litBrightness = BrightnessFromKitchen();

        Enter(LivingRoom.Definition);
        Tap("Wall switch");
        WaitSeconds(2);

        Assert.True(BrightnessFromKitchen() < litBrightness - 0.1f);

        Sky.SetDayTime(true);
        WaitSeconds(2);
        Assert.Equal(1, Pane().Color.G);

        float BrightnessFromKitchen()
        {
            Enter(Kitchen.Definition);
            return Pane().Color.G;
        }

        static SpriteRenderer Pane() => Part<Transform>("View of LivingRoom").GetComponentsBelow<SpriteRenderer>()
            .Last(shown => shown.Name == "door-pane");
    }

    [Fact]
    public void A_random_sound_stays_behind_in_its_room()
    {
        ActionRandomIntervalAudioPlay cricket = Toy("soccer-ball").GameObject.AddComponent<ActionRandomIntervalAudioPlay>();
        cricket.audioClip = Sounds.Body.Hiccup;
        cricket.module.playPercentage = 100;
        cricket.module.playSoundInterval = 0.5f;
        cricket.Execute();
        WaitUntil(() => CountPlaying(Sounds.Body.Hiccup) == 1, maxSeconds: 1);

        GoTo(MainMenu.Definition);

        AssertStaysSilent(Sounds.Body.Hiccup, seconds: 40);
    }
}
