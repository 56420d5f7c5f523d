using Content;
using Content.Water;
using Framework.Extensions;

namespace Play;

public class SeaAnimalTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddCrabWeed(230, 706);
        room.AddHidingFish(560, 606);
        room.AddSandCastle(850, 742);
        room.AddOctopus(1150, 606);
    }

    [Fact]
    public void A_crab_comes_out_of_the_weed_for_a_walk_and_hides_again_also_after_a_walk_was_cut_off()
    {
        SpriteRenderer crab = Part<SpriteRenderer>("Crab weed/crab-out-1");
        float home = crab.Transform.X;
        Tap("Crab weed/crab-weed-1");
        WaitSeconds(1.4f);
        Assert.True(crab.IsEnabled);
        Assert.True(crab.Transform.X > home + 1);
        Tap("Crab weed/crab-weed-1"); // too soon

        LeaveAndComeBack();
        crab = Part<SpriteRenderer>("Crab weed/crab-out-1");
        Assert.Equal((false, home, "crab-weed-1"), (crab.IsEnabled, crab.Transform.X, SpriteOf("Crab weed/crab-weed-1")));

        Tap("Crab weed/crab-weed-1");
        WaitUntil(() => crab.IsEnabled, maxSeconds: 2);
        WaitUntil(() => !crab.IsEnabled, maxSeconds: 5);
        Assert.Equal(home, crab.Transform.X, 0.01f);
    }

    [Fact]
    public void The_third_tap_drives_the_fish_out_of_its_hole_and_later_it_comes_home()
    {
        const string FISH = "Hole/hiding-fish-open";

        for (int visit = 0; visit < 2; visit++)
        {
            Tap(FISH);
            Assert.Equal("hiding-fish-closed", SpriteOf(FISH));
            WaitSeconds(0.5f);
            Tap(FISH);
            WaitSeconds(0.5f);
            Assert.False(IsShown("Hole/Out"));
            Tap(FISH);
            WaitSeconds(3);
            Assert.True(IsShown("Hole/Out"));
            Assert.True(Part<SwimmingFish>("Hole/Out").Transform.LocalXY.Length() > 0.5f);
            Assert.False(Part<SpriteRenderer>(FISH).IsEnabled);
            if (visit == 0) LeaveAndComeBack();
        }
        WaitSeconds(40);
        Assert.False(IsShown("Hole/Out"));
        Assert.True(Part<SpriteRenderer>(FISH).IsEnabled);
    }

    [Fact]
    public void The_sand_castle_crumbles_and_stands_again_however_fast_it_is_touched()
    {
        const string CASTLE = "Sand castle/castle-1";

        Tap(CASTLE);
        WaitSeconds(0.5f);
        Assert.Equal("castle-4", SpriteOf(CASTLE));
        Tap(CASTLE);
        WaitSeconds(0.5f);
        Assert.Equal("castle-1", SpriteOf(CASTLE));

        for (int touch = 0; touch < 9; touch++)
        {
            Press(Part<Clickable>(CASTLE)).Up();
            Tick(2 + touch % 3);
        }
        WaitSeconds(1);
        Assert.Contains(SpriteOf(CASTLE), new string[] { "castle-1", "castle-4" });
        LeaveAndComeBack();
        Assert.Equal("castle-1", SpriteOf(CASTLE));
    }
}
