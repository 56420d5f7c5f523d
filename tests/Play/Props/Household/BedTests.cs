using Content;
using Content.Household;

namespace Play;

public class BedTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.AddGrownUpsBed(500, 612).Person(Cast.Mum);

    [Fact]
    public void While_somebody_turns_to_lie_down_no_feet_show_under_the_bed()
    {
        SortingGroup sleepers = Part<SortingGroup>("Bed/Bed");
        Bounds rail = Part<SpriteRenderer>("Bed/bed-adult-front").Bounds;

        Assert.InRange(sleepers.Transform.Y + sleepers.ShowsAbove ?? 0, rail.Min.Y + 0.28f, rail.Min.Y + 0.66f);
    }

    [Fact]
    public void Who_has_slept_from_the_first_is_dressed_in_the_frame_in_which_they_are_lifted()
    {
        Finger finger = Press(Toy("Mum"));
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 0.3f));

        Assert.Equal((true, false), (IsShown("Mum/Picture/Body"), IsShown("hanger")));
    }
}
