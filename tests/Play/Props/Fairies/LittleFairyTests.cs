using Content;
using Content.Fairies;
using Content.Household;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of a little fairy, who is a toy. She flies wherever she is let go, sits on chairs and hands, and sleeps in beds. Each tap gives
/// her another dress.
/// </summary>
public class LittleFairyTests() : PropTest(FurnishRoom)
{
    private const float HIGHEST_FLIGHT = 7; // units: she sinks to this height if she is let go above it
    private const int DRESS_COUNT = 14; // seven colours in two cuts

    private static LumaretGlisk Fairy => Part<LumaretGlisk>("Fairy");

    private static void FurnishRoom(Stage room)
    {
        room.AddFairy(300, 300);
        room.AddStool(460, 690);
        room.AddChildsBed(760, 650);
        room.AddHeroWithFairy(1160, 730);
    }

    [Theory, InlineData(HIGHEST_FLIGHT + 0.4f, HIGHEST_FLIGHT), InlineData(5, 5)]
    public void Let_go_in_the_air_she_bobs_there_also_at_the_next_visit(float y, float lowest)
    {
        const float X = 8;

        AssertBobs();
        Carry(Toy("Fairy"), new Vector2(X, y));

        // She is saved several times while she bobs, and must not rise or sink a little each time.
        foreach (Action passTime in new[] { () => WaitSeconds(2), LeaveAndComeBack, Restart, LeaveAndComeBack })
        {
            passTime();
            Assert.InRange(Fairy.Transform.Y, lowest - 0.01f, lowest + 0.11f);
            Assert.Equal(X, Fairy.Transform.X, 0.1f);
            AssertBobs();
        }
    }

    [Fact]
    public void She_looks_different_after_each_of_fourteen_taps()
    {
        HashSet<(Sprite?, Color)> looks = [];
        for (int tap = 0; tap < DRESS_COUNT; tap++)
        {
            Tap(Toy("Fairy"));
            WaitSeconds(0.7f);
            SpriteRenderer dress = Fairy.standingDress!;
            looks.Add((dress.Sprite, dress.GetUnlitColor()));
        }
        Assert.Equal(DRESS_COUNT, looks.Count);
        AssertBobs();
    }

    [Fact]
    public void She_sits_on_a_chair_and_on_a_hand_sleeps_in_a_bed_and_flies_off_when_she_falls_out()
    {
        // On a chair, she still has the dress that she got in the air, and doesn't bob.
        Tap(Toy("Fairy"));
        Carry(Toy("Fairy"), Part<Socket>("Stool/Seat"));
        Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);
        WaitSeconds(0.5f);
        Assert.Equal(Fairy.defaultColor, Fairy.sittingDress!.GetUnlitColor());
        Assert.Equal(0, MeasureMovement(() => Fairy.Transform.Y));

        Carry(Toy("Fairy"), Part<Socket>("Child's bed/Bed"));
        LeaveAndComeBack();
        Assert.True(Fairy.sleepState!.GameObject.IsActiveInHierarchy);

        // Twice she falls out of Neva's hand. The second time, the child leaves at once.
        foreach (Action passTime in new[] { () => WaitSeconds(1), LeaveAndComeBack })
        {
            Carry(Toy("Fairy"), Part<Socket>("Neva/Hand Right Socket"));
            Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);
            Fairy.GetRequiredComponent<DraggableSocketHandler>().DiscardFromCurrentSocket(drop: true);
            passTime();
            Assert.True(Fairy.standingState!.GameObject.IsActiveInHierarchy);
            AssertBobs();
        }
    }

    /// <summary>Asserts that the fairy moves up and down a little, as she does while she flies in one place.</summary>
    private void AssertBobs() => Assert.InRange(MeasureMovement(() => Fairy.Transform.Y), 0.05f, 0.11f);
}
