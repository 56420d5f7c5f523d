using Content;
using Content.Fairies;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of beds in the fairy house: one for guests, and a matchbox for little fairies. Neva is a guest, and a little fairy, her companion,
/// flies at her shoulder. In a bath there, toys float.
/// </summary>
public class FairyBedTests() : PropTest(FurnishRoom)
{
    private static Draggable Companion => Part<Draggable>("Companion");

    private static void FurnishRoom(Stage room)
    {
        room.AddPodBed(400, 620);
        room.AddHeroWithFairy(1000, 730); // Neva and her companion
        room.AddTeacupBath(1240, 640);
        room.AddFairy(700, 200);
        room.AddGroup("Bed shelf", 1000, 300).AddMatchboxBed(0, 0);
        room.AddToy(Icons.Bell, Stuff.Metal, 700, 730, height: 50);
        room.AddToy(Icons.Drum, Stuff.Wood, 800, 730, height: 50);
    }

    [Fact]
    public void A_guest_who_lies_down_lets_go_of_her_fairy_who_flies_beside_the_bed()
    {
        Carry(Toy("Neva"), Part<Socket>("Pod bed/Bed"));
        foreach (Action interrupt in new Action[] { () => { }, LeaveAndComeBack, Restart })
        {
            interrupt();
            WaitSeconds(0.5f);
            Assert.Null(Companion.Transform.Parent);
            Assert.InRange(Companion.Transform.X, 1, 7); // within 3 units of the bed, which is at 4
            AssertHovers("Companion");
        }
    }

    [Theory, InlineData("Pod bed/Bed"), InlineData("Matchbox bed/Bed")]
    public void A_fairy_sleeps_in_either_bed_until_she_is_taken_out(string bed)
    {
        Carry(Toy("Fairy"), Part<Socket>(bed));
        foreach (Action interrupt in new Action[] { () => { }, LeaveAndComeBack, Restart })
        {
            interrupt();
            WaitSeconds(0.5f);
            Assert.Equal(Part<Socket>(bed).Transform, Toy("Fairy").Transform.Parent);
            Assert.True(Part<LumaretGlisk>("Fairy").sleepState!.GameObject.IsActiveInHierarchy);
        }
        Carry(Toy("Fairy"), 700, 200);
        AssertHovers("Fairy");
    }

    [Fact]
    public void What_floats_lower_on_the_bath_is_in_front()
    {
        Socket water = Part<Socket>("Teacup bath/Surface/Water");
        Carry(Toy("bell"), water.Transform.PositionXY + new Vector2(-0.3f, 0.1f));
        Carry(Toy("drum"), water.Transform.PositionXY + new Vector2(0.3f, -0.1f));
        Assert.Equal(2, water.Count);
        Assert.True(Toy("drum").GetLowestPoint < Toy("bell").GetLowestPoint);
        Assert.True(Toy("drum").sortingGroup.SortingOrder > Toy("bell").sortingGroup.SortingOrder);
    }

    /// <summary>Asserts that a little fairy moves up and down a little, as she does while she flies in one place.</summary>
    private void AssertHovers(string fairy) => Assert.InRange(MeasureMovement(() => Toy(fairy).Transform.Y), 0.05f, 0.11f);
}
