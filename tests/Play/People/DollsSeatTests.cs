using Content;
using Content.Animals;
using Content.Cooking;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>People come before toys, but neither before pets nor where they don't fit.</summary>
public class DollsSeatTests() : PropTest(FurnishRoom)
{
    private static Draggable Teddy => Toy("teddy-bear");

    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Stool", 560, 607).AddSeat(0, -60).AddToy(CuddlyToys.TeddyBear);
        room.AddFurniture("Little stool", 860, 607).AddSeat(0, -60).ForChildren().AddToy(CuddlyToys.Rabbit);
        room.AddFurniture("Cat's stool", 1160, 607).AddSeat(0, -60).AddPet(Species.Cat);
        room.AddPerson(Cast.Tilly, 160, 740);
        room.AddPerson(Cast.Mum, 300, 740).Holds(Foods.RedApple).Holds(Foods.RedApple, Side.Right);
    }

    [Theory]
    [InlineData("Tilly", false, true)]
    [InlineData("Tilly", true, false)] // whoever sits there drops before it
    [InlineData("Mum", false, false)] // she has both hands full
    public void Whoever_is_brought_to_a_toys_seat_has_it_in_a_hand_or_beside_them(string name, bool swaps, bool isHeld)
    {
        Socket stool = Part<Socket>("Stool/Seat");
        stool.discardOldestItem = swaps;
        Draggable guest = BringByTheFace(name, stool);
        Assert.Equal((true, isHeld), (guest.IsChildOf(stool), Teddy.IsChildOf(guest)));
        Assert.NotNull(Reach.FindTouchableSpot(Teddy));
        Assert.InRange(MathF.Abs(Teddy.Transform.X - stool.Transform.X), 0, 2);
    }

    [Theory, InlineData("Little stool"), InlineData("Cat's stool")]
    public void Whoever_does_not_fit_or_comes_to_a_pet_stands_beside_it(string name)
    {
        Socket stool = Part<Socket>($"{name}/Seat");
        SocketHandlerBase first = stool.Elements[0];
        Draggable mum = BringByTheFace("Mum", stool);
        Assert.Same(first, Assert.Single(stool.Elements));
        Assert.InRange(MathF.Abs(mum.Transform.X - stool.Transform.X), 1, 2);
    }

    private Draggable BringByTheFace(string name, Socket to)
    {
        Draggable guest = Toy(name);
        Vector2 face = guest.GetComponent<CharacterController>()!.Head!.Transform.PositionXY + new Vector2(0, 0.4f);
        FingerDown(face).MoveTo(to.Transform.PositionXY).Rest(8).Up();
        WaitSeconds(1);
        return guest;
    }
}
