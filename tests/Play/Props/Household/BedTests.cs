using Content;
using Content.Cooking;
using Content.Household;
using Framework.Extensions;

namespace Play;

/// <summary>Tests beds: what is seen of a sleeper, and what people wear and hold there.</summary>
public class BedTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddGrownUpsBed(500, 612).AddPerson(Cast.Mum);
        MakeEmptyLeftHands(room.AddFurniture("Camp bed", 1000, 660).AddBed(0, -60));
        room.AddPerson(Cast.Kofi, 820, 740).Holds(Foods.RedApple, Side.Left);
    }

    [Fact]
    public void While_somebody_turns_to_lie_down_no_feet_show_under_the_bed()
    {
        // The wooden rail of the bed, in units from the lower edge of its picture.
        const float RAIL_BOTTOM = 0.28f;
        const float RAIL_TOP = 0.66f;

        SortingGroup sleepers = Part<SortingGroup>("Bed/Bed");
        float pictureBottom = Part<SpriteRenderer>("Bed/bed-adult-front").Bounds.Min.Y;

        // Nothing of a sleeper is drawn below this height. To look right, it has to be behind the rail.
        float lowestDrawnY = sleepers.Transform.Y + sleepers.ClipBottom!.Value;
        Assert.InRange(lowestDrawnY, pictureBottom + RAIL_BOTTOM, pictureBottom + RAIL_TOP);
    }

    [Fact]
    public void Who_has_slept_from_the_first_is_dressed_in_the_frame_in_which_they_are_lifted()
    {
        Finger finger = Press(Toy("Mum"));
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 0.3f));

        Assert.True(IsShown("Mum/Picture/Body"));
        Assert.False(IsShown("hanger")); // on which her clothes are while nobody wears them
    }

    [Fact]
    public void Whoever_lies_down_in_one_that_empties_hands_drops_what_they_hold()
    {
        Assert.True(Toy("red-apple").IsChildOf(Toy("Kofi")));
        Carry(Toy("Kofi"), Part<Socket>("Camp bed/Bed"));
        Assert.True(Toy("Kofi").IsChildOf(Part<Socket>("Camp bed/Bed")));
        Assert.False(Toy("red-apple").IsChildOf(Toy("Kofi")));
    }

    /// <summary>Makes whoever lies down in a bed drop what they hold in their left hand.</summary>
    private static void MakeEmptyLeftHands(Holder bed)
    {
        SocketElementsHandler rule = bed.Add<SocketElementsHandler>();
        rule.context = SocketElementsHandler.ContextType.OnReceiving;
        rule.activatingTags = bed.Socket.tags;
        rule.modules = [new() { tags = [SocketTagValues.CHARACTER_HAND_LEFT!] }];
    }
}
