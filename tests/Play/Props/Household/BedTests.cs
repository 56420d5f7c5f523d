using Content;
using Content.Household;

namespace Play;

public class BedTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddGrownUpsBed(500, 612);
        room.Person(Cast.Mum, 1100, 740);
    }

    [Fact]
    public void While_somebody_turns_to_lie_down_no_feet_show_under_the_bed()
    {
        SortingGroup sleepers = Part<SortingGroup>("Bed/Bed");
        Bounds rail = Part<SpriteRenderer>("Bed/bed-adult-front").Bounds;

        Assert.InRange(sleepers.Transform.Y + sleepers.ShowsAbove ?? 0, rail.Min.Y + 0.28f, rail.Min.Y + 0.66f);
    }
}
