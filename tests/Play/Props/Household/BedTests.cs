using Content;
using Content.Cooking;
using Content.Household;
using Framework.Extensions;

namespace Play;

public class BedTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddGrownUpsBed(500, 612).AddPerson(Cast.Mum);
        Holder camp = room.AddFurniture("Camp bed", 1000, 660).AddBed(0, -60);
        SocketElementsHandler rule = camp.Add<SocketElementsHandler>();
        rule.context = SocketElementsHandler.ContextType.OnReceiving;
        rule.activatingTags = camp.Socket.tags;
        rule.modules = [new() { tags = [SocketTagValues.CHARACTER_HAND_LEFT!] }];
        room.AddPerson(Cast.Kofi, 820, 740).Holds(Foods.RedApple, Side.Left);
    }

    [Fact]
    public void While_somebody_turns_to_lie_down_no_feet_show_under_the_bed()
    {
        SortingGroup sleepers = Part<SortingGroup>("Bed/Bed");
        Bounds rail = Part<SpriteRenderer>("Bed/bed-adult-front").Bounds;

        Assert.InRange(sleepers.Transform.Y + sleepers.ClipBottom ?? 0, rail.Min.Y + 0.28f, rail.Min.Y + 0.66f);
    }

    [Fact]
    public void Who_has_slept_from_the_first_is_dressed_in_the_frame_in_which_they_are_lifted()
    {
        Finger finger = Press(Toy("Mum"));
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 0.3f));

        Assert.Equal((true, false), (IsShown("Mum/Picture/Body"), IsShown("hanger")));
    }

    [Fact]
    public void Whoever_lies_down_in_one_that_empties_hands_drops_what_they_hold()
    {
        Assert.True(Toy("red-apple").IsChildOf(Toy("Kofi")));
        Carry(Toy("Kofi"), Part<Socket>("Camp bed/Bed"));
        Assert.Equal((true, false), (Toy("Kofi").IsChildOf(Part<Socket>("Camp bed/Bed")), Toy("red-apple").IsChildOf(Toy("Kofi"))));
    }
}
