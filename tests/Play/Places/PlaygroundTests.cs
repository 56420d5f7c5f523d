using Content;
using Framework.Custom;

namespace Play;

public class PlaygroundTests() : PlaceTest(Playground.Definition)
{
    [Fact]
    public void Two_on_the_see_saw_are_still_swinging_after_a_restart()
    {
        Assert.Equal(0, Travel(() => Toy("Ravi").Transform.Y), 0.01f);
        Carry(Toy("Max"), Part<Socket>("See-saw/Left/Seat"));

        Restart();

        Assert.True(Part<Socket>("See-saw/Left/Seat").IsHoldingMe(Toy("Max").GameObject));
        Assert.InRange(Travel(() => Toy("Ravi").Transform.Y), 0.6f, 0.8f);
        Assert.Equal(1, Toy("Max").Transform.WorldScale.Y, 0.01f);
    }

    [Fact]
    public void The_riders_of_the_swings_leave_a_toy_to_the_see_saw()
    {
        Socket seat = Part<Socket>("See-saw/Left/Seat");
        Carry(Toy("Max"), Part<Socket>("Bucket swing/Seat"));

        Carry(Toy("teddy-bear"), seat.Transform.PositionXY + new Vector2(0.4f, 0.3f));

        Assert.True(seat.IsHoldingMe(Toy("teddy-bear").GameObject));
    }

    [Fact]
    public void A_swing_goes_on_after_a_return_and_stops_when_it_is_left()
    {
        LeaveAndComeBack();
        Transform seat = Part<Socket>("Left swing/Seat").Transform;
        Assert.True(Travel(() => seat.X) > 1);

        Carry(Toy("Ada"), 1800, 640);
        Pass(1);

        Assert.Equal(0, Travel(() => seat.X), 0.01f);
        Assert.Equal(0, seat.Angle, 0.1f);
    }

    [Theory, InlineData("Max"), InlineData("Greta"), InlineData("Juno"), InlineData("soccer-ball")]
    public void Whoever_goes_down_the_slide_can_go_again(string name)
    {
        for (int turn = 0; turn < 2; turn++)
        {
            Carry(Toy(name), Part<Socket>("Slide/Top"));
            Pass(3);

            Assert.Equal(Part<Transform>("Slide/Foot").X, Toy(name).Transform.X, 0.1f);
            Assert.Equal(0, Part<Socket>("Slide/Top").Count);
        }
    }

    [Theory, InlineData("Max", true), InlineData("Juno", true), InlineData("Greta", false)]
    public void The_rocket_takes_children_only(string name, bool flies)
    {
        Socket seat = Part<Socket>("Rocket ride/Seat");

        Carry(Toy(name), seat);

        Assert.Equal(flies, seat.IsHoldingMe(Toy(name).GameObject));
        Assert.Equal(flies, IsShown("Rocket ride/rocket-ride-flame"));
    }

    [Fact]
    public void The_rocket_s_flame_is_as_straight_after_a_ride_as_before()
    {
        Transform flame = All<Transform>(includeInactive: true).Find(part => part.Name == "rocket-ride-flame")!;
        float straight = flame.LocalAngle;
        Carry(Toy("Max"), Part<Socket>("Rocket ride/Seat"));
        PassUntil(() => MathF.Abs(TiltOf(Part<Transform>("Rocket ride/Flying"))) > 6);
        Carry(Toy("Max"), 1800, 640);
        Pass(2);
        Assert.Equal(straight, flame.LocalAngle, tolerance: 0.1f);
    }

    [Fact]
    public void The_roundabout_carries_its_rider_round_and_back_to_their_place()
    {
        Transform teddy = Toy("teddy-bear").Transform;
        float place = teddy.X;

        Tap("Roundabout");
        Tap("Roundabout");

        Assert.InRange(Travel(() => teddy.X), 2, 2.3f);
        Pass(9);
        Assert.Equal(place, teddy.X, 0.01f);
    }

    [Theory, InlineData("Max"), InlineData("soccer-ball")]
    public void The_trampoline_throws_what_lands_on_it_until_it_is_off(string name)
    {
        Draggable jumper = Toy(name);
        Carry(jumper, 3000, 450);

        Assert.True(Travel(() => jumper.Transform.Y) > 1.5f);
        Pass(12);
        Assert.Equal(0, Travel(() => jumper.Transform.Y), 0.01f);
    }

    [Fact]
    public void The_bouncy_ball_bounces_on_the_ground_and_sticks_to_the_play_wall()
    {
        Draggable ball = Toy("softball");
        Hold(ball, Board.Point(4860, 300)).Up();
        PassUntil(() => ball.draggableRigidbody2D.Velocity.Y > 2);

        Pass(6);
        Carry(ball, 5060, 100);

        Assert.Contains(ball, Part<KinematicOnCollider>("Play wall/Shelf").draggables);
    }

    [Fact]
    public void The_tetherball_is_pulled_aside_on_its_rope_and_swings_back()
    {
        Clickable ball = Part<Clickable>("Tetherball/Ball");
        Vector2 rest = ball.Transform.PositionXY, knot = rest + Board.Offset(0, -190);

        Finger finger = Press(ball).MoveTo(rest + new Vector2(-1.8f, 0.4f)).Rest(30);
        Assert.True(ball.Transform.X < rest.X - 1);
        Assert.Equal(1.9f, Vector2.Distance(knot, ball.Transform.PositionXY), 0.1f);

        finger.Up();
        PassUntil(() => ball.Transform.X > rest.X + 0.3f);
    }

    [Fact]
    public void Fireworks_burst_and_the_fountain_dies_down()
    {
        Tap("Fireworks");
        Tap("Drinking fountain");
        Pass(1);
        ParticleSystem water = Part<Transform>("Drinking fountain/Spout").GetComponentBelow<ParticleSystem>()!;

        Assert.NotEqual(0, Part<ParticleSystem>("Fireworks/Sparks").ParticleCount);
        Assert.NotEqual(0, water.ParticleCount);
        Pass(4);
        Assert.Equal(0, water.ParticleCount);
    }

    [Fact]
    public void The_kiosks_shutter_comes_down_before_the_shelves_stays_down_and_opens_at_the_third_knock()
    {
        Tap("Kiosk/Shutter");
        Restart();
        Clickable shutter = Part<Clickable>("Kiosk/Shutter"), candy = Part<Clickable>("Kiosk/candy");
        Tap(shutter);
        Tap(shutter);
        Assert.Null(Reach.SpotOn(candy));

        Tap(shutter);
        Pass(1);

        Assert.NotNull(Reach.SpotOn(candy));
        LeaveAndComeBack();
        Assert.NotNull(Reach.SpotOn(Part<Clickable>("Kiosk/candy")));
    }

    [Fact]
    public void What_is_taken_from_the_kiosk_is_kept_and_its_counter_fills_up_again()
    {
        Finger finger = Press(Part<Clickable>("Kiosk/cupcake")).Rest(2);
        float view = Camera.Main!.Transform.X;
        finger.MoveTo(Board.Point(2700, 500)).Rest(2).MoveTo(Board.Point(2560, 700)).Rest(8).Up();
        Assert.Equal(view, Camera.Main.Transform.X);
        Carry(Part<Transform>("Kiosk counter/Refill").GetComponentBelow<Draggable>()!, 2780, 740);
        Pass(3);

        Restart();

        List<Draggable> sweets = All<Draggable>();
        Assert.Single(sweets, sweet => sweet.Name.StartsWith("cupcake"));
        Assert.Equal(2, sweets.Count(sweet => sweet.Name.StartsWith("lollipop")));
    }

    [Fact]
    public void A_swings_chains_stay_on_their_hooks_and_on_its_level_board_when_it_is_pushed_and_after_a_return()
    {
        Tap(Part<Clickable>("Left swing/Middle/Pushed"));
        AssertSwingsInOnePiece();

        LeaveAndComeBack();
        AssertSwingsInOnePiece();

        void AssertSwingsInOnePiece()
        {
            Transform board = Part<Transform>("Left swing/swing-seat");
            Transform chain = Part<Transform>("Left swing/Left rope/swing-chain");

            Assert.True(Travel(() => board.X) > 1);
            Assert.Equal(0, Travel(() => board.ToWorld(Vector2.UnitX).Y - board.Y), 0.01f);
            Assert.Equal(0, Travel(() => chain.Y), 0.01f);
            Assert.Equal(0, Travel(() => chain.ToWorld(Board.Offset(0, 286)).X - board.X), 0.02f);
        }
    }

    [Fact]
    public void Magnets_and_the_engine_stay_on_the_play_wall_and_where_they_were_pushed()
    {
        foreach (string part in (string[])["Play wall/Magnet", "Play wall/Engine"])
            Press(Part<Clickable>(part)).MoveTo(Board.Point(4800, 640)).Rest(3).Up();
        Tick(2);

        LeaveAndComeBack();

        AssertNear(Board.Offset(-116, -194), Part<Transform>("Play wall/Magnet").LocalXY, within: 0.01f);
        AssertNear(Board.Offset(-104, -124), Part<Transform>("Play wall/Engine").LocalXY, within: 0.01f);
    }

    [Fact]
    public void The_squirrel_leaps_away_and_the_dinosaur_hides_again()
    {
        Transform squirrel = Part<Transform>("Squirrel");
        float before = squirrel.X;

        Tap("Squirrel");
        Tap("Tunnel");
        Assert.True(IsShown("Tunnel/t-rex"));
        Pass(2.5f);

        Assert.True(squirrel.X > before + 4);
        Assert.Equal((-1, false), (squirrel.LocalScale.X, IsShown("Tunnel/t-rex")));
    }

    [Fact]
    public void A_ball_let_go_over_the_hoop_goes_through_it()
    {
        Socket ring = Part<Socket>("Hoop/Ring");

        Carry(Toy("basketball"), ring.Transform.PositionXY + new Vector2(0.5f, 0.5f));
        Pass(1);

        Assert.Equal(ring.Transform.X, Toy("basketball").Transform.X, 0.05f);
        Assert.True(Toy("basketball").Transform.Y < Part<Transform>("Hoop").Y, "It lies behind the post.");
    }

    [Theory, InlineData("pig"), InlineData("penguin"), InlineData("Juno")]
    public void The_belt_carries_to_the_springboard_which_throws_up_through_the_cloud_also_after_a_return(string name)
    {
        LeaveAndComeBack();
        Draggable rider = Toy(name);

        Hold(rider, Board.Point(6790, 440) + new Vector2(0, rider.Transform.Y - rider.GetLowestPoint)).Up();
        PassUntil(() => rider.Transform.Path.Contains("Cloud"), atMost: 8);
        Pass(1);

        Assert.Equal((BodyType2D.Kinematic, true), (rider.draggableRigidbody2D.BodyType, rider.kinematicWhenDown));
    }

    [Fact]
    public void Turned_round_the_belt_drops_its_load_on_the_ground()
    {
        Tap("Toy run/Arrow");
        Hold(Toy("pig"), Board.Point(6850, 460)).Up();
        Pass(0.7f);
        LeaveAndComeBack();
        Pass(4);

        Assert.Contains("Ground/", Toy("pig").Transform.Path);
        Assert.Equal(BodyType2D.Kinematic, Toy("pig").draggableRigidbody2D.BodyType);
    }

    [Fact]
    public void After_a_return_the_flag_waves_the_fish_swims_and_the_balloon_bobs_up_on_its_string()
    {
        Vector2 aloft = Part<Transform>("Tied balloon").PositionXY;
        Tap("Tied balloon");
        Assert.True(Part<Transform>("Tied balloon").X > aloft.X + 0.3f);
        LeaveAndComeBack();
        (Sprite? flag, float fish) = (Part<SpriteRenderer>("Flag/flag-1").Sprite, Part<Transform>("Porthole/Fish").X);

        Pass(0.3f);
        Assert.NotSame(flag, Part<SpriteRenderer>("Flag/flag-1").Sprite);
        Assert.NotEqual(fish, Part<Transform>("Porthole/Fish").X);
        Assert.Equal(MaskInteraction.Inside, Part<SpriteRenderer>("Porthole/blowfish").MaskInteraction);

        Pass(10);
        AssertNear(aloft, Part<Transform>("Tied balloon").PositionXY, within: 0.15f);
    }

    /// <summary>How far apart its extremes lie in the next three seconds or so.</summary>
    private float Travel(Func<float> position)
    {
        List<float> seen = [];
        for (int sample = 0; sample < 50; sample++)
        {
            seen.Add(position());
            Tick(2);
        }
        return seen.Max() - seen.Min();
    }
}
