using Content;
using Content.Fairies;
using Content.Household;
using Framework.Extensions;

namespace Play;

public class LittleFairyTests() : PropTest(FurnishRoom)
{
    private static LumaretGlisk Fairy => Part<LumaretGlisk>("Fairy");

    private static void FurnishRoom(Stage room)
    {
        room.AddFairy(300, 300);
        room.AddStool(460, 690);
        room.AddChildsBed(760, 650);
        room.AddHeroWithFairy(1160, 730);
    }

    [Theory, InlineData(7.4f, 7), InlineData(5, 5)]
    public void Let_go_in_the_air_she_bobs_there_also_at_the_next_visit(float y, float lowest)
    {
        Assert.InRange(MeasureMovement(() => Fairy.Transform.Y), 0.05f, 0.11f);

        Carry(Toy("Fairy"), new Vector2(8, y));
        foreach (Action later in new[] { () => WaitSeconds(2), LeaveAndComeBack, Restart, LeaveAndComeBack })
        {
            later();
            Assert.InRange(Fairy.Transform.Y, lowest - 0.01f, lowest + 0.11f);
            Assert.Equal(8, Fairy.Transform.X, 0.1f);
            Assert.InRange(MeasureMovement(() => Fairy.Transform.Y), 0.05f, 0.11f);
        }
    }

    [Fact]
    public void She_looks_different_after_each_of_fourteen_taps()
    {
        HashSet<(Sprite?, Color)> looks = [];
        for (int tap = 0; tap < 14; tap++)
        {
            Tap(Toy("Fairy"));
            WaitSeconds(0.7f);
            SpriteRenderer dress = Fairy.standingDress!;
            looks.Add((dress.Sprite, dress.GetUnlitColor()));
        }
        Assert.Equal(14, looks.Count);
        Assert.InRange(MeasureMovement(() => Fairy.Transform.Y), 0.05f, 0.11f);
    }

    [Fact]
    public void She_sits_on_a_chair_and_on_a_hand_sleeps_in_a_bed_and_flies_off_when_she_falls_out()
    {
        Tap(Toy("Fairy"));
        Carry(Toy("Fairy"), Part<Socket>("Stool/Seat"));
        Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);
        WaitSeconds(0.5f);
        Assert.Equal(Fairy.defaultColor, Fairy.sittingDress!.GetUnlitColor());
        Assert.Equal(0, MeasureMovement(() => Fairy.Transform.Y));

        Carry(Toy("Fairy"), Part<Socket>("Child's bed/Bed"));
        LeaveAndComeBack();
        Assert.True(Fairy.sleepState!.GameObject.IsActiveInHierarchy);

        foreach (Action then in new[] { () => WaitSeconds(1), LeaveAndComeBack })
        {
            Carry(Toy("Fairy"), Part<Socket>("Neva/Hand Right Socket"));
            Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);
            Fairy.GetRequiredComponent<DraggableSocketHandler>().DiscardFromCurrentSocket(drop: true);
            then();
            Assert.True(Fairy.standingState!.GameObject.IsActiveInHierarchy);
            Assert.InRange(MeasureMovement(() => Fairy.Transform.Y), 0.05f, 0.11f);
        }
    }
}
