using Content;
using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Play;

public class CrockeryTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Piece table = room.AddFurniture("Table", 683, 640);
        table.AddSaucer(SaucerGreen, -100, -100).AddCup(CupGreen);
        table.AddSaucer(SaucerPink, 100, -100).DropsOldestWhenFull().AddCup(CupYellow);
        table.AddShelf(300, 400, -100).AddCup(CupBlue, 350);
        room.AddToy(Crockery.NewPlate(), 200, 720);
        room.AddToy(Meats.FriedEgg, 400, 740);
        room.AddToy(Sauces.NewKetchup().Drips(), 600, 740);
    }

    [Theory]
    [InlineData("saucer-green/Spot", false)]
    [InlineData("saucer-pink/Spot", true)]
    public void One_saucer_refuses_a_second_cup_and_the_other_swaps(string path, bool swaps)
    {
        Draggable second = Toy("cup-blue");
        Socket saucer = Part<Socket>(path);

        Carry(second, saucer);

        Assert.Equal(1, saucer.Count);
        Assert.Equal(swaps, saucer.IsHoldingMe(second.GameObject));
    }

    [Theory, InlineData(0.2f), InlineData(0.1f), InlineData(-0.05f)]
    public void An_egg_stays_on_a_plate_that_lies_on_the_floor(float unitsAbovePlate)
    {
        Draggable egg = Toy("egg-raw");
        Draggable plate = Toy("Plate");

        Carry(egg, plate.Transform.PositionXY + new Vector2(0.1f, unitsAbovePlate));

        Assert.InRange(egg.GetLowestPoint - plate.GetLowestPoint, -0.1f, 0);
        Assert.True(egg.sortingGroup.SortingOrder > plate.sortingGroup.SortingOrder);
    }

    [Theory, InlineData(2, false), InlineData(30, true)]
    public void Ketchup_soils_a_plate_that_it_is_held_over_and_none_that_it_is_carried_past(int frames, bool soils)
    {
        Finger finger = Press(Toy("sauce-ketchup"));
        finger.MoveTo(Toy("Plate").draggableCollider.Bounds.Center.XY(), frames: 6).Rest(frames)
            .MoveTo(Board.Point(60, 500), frames: 3).Up();
        Assert.Equal(soils, IsShown("Plate/plate-dirty"));
    }
}
