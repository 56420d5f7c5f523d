using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of the ghost room. A ghost flies out from behind a curtain, and can be caught with a jar, a lantern or a net.</summary>
public class GhostRoomTests() : PlaceTest(GhostRoom.Definition)
{
    private const float FADE_SECONDS = 1.2f; // until a ghost has come out, or is gone
    private const float LONGEST_FLIGHT_SECONDS = 40;
    private const float CAPTIVITY_SECONDS = 31; // after which a caught ghost has slipped out

    private static CorvelleFirstHauntingCurtain Curtain => Part<CorvelleFirstHauntingCurtain>("Haunting curtain");

    private static bool IsCurtainOpen => IsShown("Haunting curtain/Cloth/Open");

    private static GameObject? FlyingGhost => Curtain.ghosts.Find(ghost => ghost.Transform.WorldScale.X > 0.01f);

    [Fact]
    public void A_touched_curtain_sends_a_ghost_round_the_room_and_home_again()
    {
        Curtain.ghosts[0].GetRequiredComponent<CorvelleFirstCatchableGhost>().free = false; // as if caught: another one has to come
        LookAt(9.4f); // the view stays here, however far the ghost flies
        Tap(Curtain.GetRequiredComponent<Clickable>());
        WaitSeconds(FADE_SECONDS);
        Transform ghost = FlyingGhost!.Transform;
        Assert.True(IsCurtainOpen);
        Assert.NotSame(Curtain.ghosts[0], ghost.GameObject);

        float farthest = 0; // units from the curtain
        float latestEnd = Time.Now + LONGEST_FLIGHT_SECONDS;
        while (IsCurtainOpen && Time.Now < latestEnd)
        {
            farthest = MathF.Max(farthest, ghost.LocalXY.Length());
            Tick();
        }
        Assert.True(farthest > 1, $"The ghost flew only {farthest} units.");
        WaitSeconds(FADE_SECONDS);
        Assert.Null(FlyingGhost);

        Tap(Curtain.GetRequiredComponent<Clickable>());
        Assert.NotNull(FlyingGhost);
    }

    [Fact]
    public void A_road_is_smooth_and_leads_home()
    {
        // The corner is cut off a quarter of the way before it and a quarter of the way after it.
        Vector2[] corner = [new(0, 0), new(1, 0), new(1, 1)];
        Assert.Equal([new(0, 0), new(0.75f, 0), new(1, 0.25f), new(1, 1)], Curtain.Chaikin([.. corner]));

        Transform ghost = Curtain.ghosts[0].Transform;
        List<Vector2> road = Curtain.GenerateRoad(ghost);
        Assert.Equal(74, road.Count); // so many after all corners were cut three times
        Assert.Equal(ghost.PositionXY, road[0]);
        Assert.Equal(ghost.PositionXY, road[^1]);
    }

    [Fact]
    public void The_ribs_go_on_behind_the_beam_so_that_no_wall_shows_between_them()
    {
        const float BEAM_BOTTOM = 4.82f; // units above the lower end of a rib: the lower edge of the painted beam
        Assert.All([Pictures.GhostRoom.Rib, Pictures.ShipGalley.Rib],
            rib => Assert.InRange(rib.DrawnArea.Max.Y, BEAM_BOTTOM + 0.02f, BEAM_BOTTOM + 0.4f));
    }

    [Theory, InlineData("Ghost jar"), InlineData("Ghost lantern"), InlineData("Ghost net")]
    public void A_flying_ghost_is_caught_and_slips_out_later(string catcher)
    {
        CorvelleFirstCatchableGhost ghost = Catch(catcher, out Finger finger);
        WaitSeconds(2.5f);
        Assert.True(IsShown($"{catcher}/Guest")); // the ghost, as it is seen in the jar, lantern or net
        Assert.False(ghost.free);
        Assert.Equal(Curtain.Transform, ghost.Transform.Parent);
        Assert.Null(FlyingGhost);

        finger.Up();
        WaitSeconds(CAPTIVITY_SECONDS);
        Assert.False(IsShown($"{catcher}/Guest"));
        Assert.True(ghost.free);
    }

    [Theory]
    [InlineData(1f)] // the caught ghost is still shrinking
    [InlineData(5f)]
    public void After_a_restart_it_slips_out_of_a_jar_all_the_same(float secondsAfterCatch)
    {
        Catch("Ghost jar", out Finger finger);
        WaitSeconds(secondsAfterCatch);
        finger.Up();
        WaitSeconds(0.2f);
        Restart();
        WaitSeconds(CAPTIVITY_SECONDS);
        Assert.False(IsShown("Ghost jar/Guest"));

        Catch("Ghost jar", out finger);
        finger.Up();
    }

    /// <param name="meanwhile">
    /// What happens while the ghost shrinks into the jar: the child leaves the room, the jar is thrown away, or the game is paused.
    /// </param>
    [Theory, InlineData("left"), InlineData("binned"), InlineData("paused")]
    public void A_ghost_that_is_just_being_caught_is_never_lost(string meanwhile)
    {
        CorvelleFirstCatchableGhost ghost = Catch("Ghost jar", out Finger finger);
        switch (meanwhile)
        {
            case "left":
                finger.Up();
                LeaveAndComeBack();
                AssertTrapHasFullSize();
                break;
            case "binned":
                Toy("Ghost jar").DestroyMe();
                AssertIsBehindCurtain();
                AssertTrapHasFullSize();
                finger.Up();
                break;
            case "paused":
                Game.Pause();
                Game.Resume();
                AssertIsBehindCurtain();
                AssertTrapHasFullSize();
                finger.Up();
                break;
        }

        WaitSeconds(1);
        Tap(Curtain.GetRequiredComponent<Clickable>());
        Assert.NotNull(FlyingGhost);

        if (meanwhile == "binned")
        {
            WaitSeconds(Toy("Ghost jar").respawnInterval + 3);
            Assert.True(IsShown("Ghost jar"));
            Assert.False(IsShown("Ghost jar/Guest"));
        }

        void AssertIsBehindCurtain() => Assert.Same(Curtain.Transform, ghost.Transform.Parent);

        // The part of the jar that shrinks together with a ghost.
        static void AssertTrapHasFullSize() =>
            Assert.Equal(Vector3.One, Part<DataHolderBool>("Ghost jar/Trap").Transform.LocalScale);
    }

    [Fact]
    public void Little_ghosts_rise_from_the_window_that_is_opened_but_not_again_at_once()
    {
        CorvelleFirstGhostWindows windows = Part<CorvelleFirstGhostWindows>("Ghost windows");
        Tap("Ghost windows/Window/window-cover-1");
        WaitSeconds(0.5f);
        Assert.All(windows.ghosts, ghost => Assert.True(ghost.LocalScale.X > 0.5f));
        Assert.Equal(windows.windows[0].Transform.X, windows.launcherParent.X);
        WaitSeconds(6); // until all have vanished at the ceiling
        Assert.All(windows.ghosts, ghost => Assert.Equal(0, ghost.LocalScale.X));

        // For ten seconds after the first window, no other lets out ghosts.
        windows.windows[1].Execute();
        WaitSeconds(0.5f);
        Assert.All(windows.ghosts, ghost => Assert.Equal(0, ghost.LocalScale.X));

        WaitSeconds(4);
        windows.windows[2].Execute();
        WaitSeconds(0.5f);
        Assert.All(windows.ghosts, ghost => Assert.True(ghost.LocalScale.X > 0.5f));
    }

    [Fact]
    public void The_room_plays_along()
    {
        // The eyes in the painting follow what a finger holds.
        Transform eyes = Part<Transform>("Painting/painting-pupils");
        Hold(Toy("drum"), Here.Place.Point(1600, 500));
        float eyesXAtLeft = eyes.LocalX;
        Hold(Toy("frog"), Here.Place.Point(2500, 500));
        Assert.True(eyes.LocalX > eyesXAtLeft);

        // The skeleton dances to the piano.
        Tap("Piano");
        Assert.True(IsShown("Skeleton/skeleton-1"));

        Tap("Spider/Hanging");
        Assert.Equal("little-spider-shy", SpriteOf("Spider/Hanging/little-spider"));
    }

    [Fact]
    public void Who_hides_in_the_coffin_is_found_there()
    {
        Tap("Coffin/Door/coffin-shut");
        Carry(Toy("Wendel"), Part<Socket>("Coffin/Door/Inside/Seat"));
        Assert.True(IsShown("Wendel"));

        Tap("Coffin/Door/coffin-ajar"); // shuts the coffin
        Assert.False(IsShown("Wendel"));

        Tap("Coffin/Door/coffin-shut");
        Assert.True(IsShown("Wendel"));
    }

    /// <summary>Calls a ghost out, and follows it with a thing to catch it until it is caught.</summary>
    /// <param name="finger">The finger that still holds the thing.</param>
    private CorvelleFirstCatchableGhost Catch(string catcher, out Finger finger)
    {
        Tap(Curtain.GetRequiredComponent<Clickable>());
        CorvelleFirstCatchableGhost ghost = FlyingGhost!.GetRequiredComponent<CorvelleFirstCatchableGhost>();
        finger = Hold(Toy(catcher), Curtain.Transform.PositionXY);
        Assert.True(ghost.free); // while it comes out, it can't be caught
        float latestCatch = Time.Now + 10;
        while (ghost.free && Time.Now < latestCatch)
        {
            finger.MoveTo(ghost.Transform.PositionXY);
            Tick();
        }
        Assert.False(ghost.free);
        return ghost;
    }
}
