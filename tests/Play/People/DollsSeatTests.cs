using Content;
using Content.Animals;
using Content.Cooking;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests what happens when a person is brought to a seat on which a toy or a pet sits. The person takes the seat of a toy, but not that of
/// a pet, and no seat that is too small for them.
/// </summary>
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

    /// <param name="dropsOldest">Whether the seat drops whoever sits there for somebody new.</param>
    /// <param name="isHeld">Whether the guest has the teddy in a hand afterwards. If not, it lies beside them.</param>
    [Theory]
    [InlineData("Tilly", false, true)]
    [InlineData("Tilly", true, false)] // the seat drops the teddy before Tilly could take it
    [InlineData("Mum", false, false)] // she has both hands full
    public void Whoever_is_brought_to_a_toys_seat_has_it_in_a_hand_or_beside_them(string name, bool dropsOldest, bool isHeld)
    {
        Socket stool = Part<Socket>("Stool/Seat");
        stool.discardOldestItem = dropsOldest;
        Draggable guest = BringByTheFace(name, stool);
        Assert.True(guest.IsChildOf(stool));
        Assert.Equal(isHeld, Teddy.IsChildOf(guest));
        Assert.NotNull(Reach.FindTouchableSpot(Teddy));
        Assert.InRange(DistanceBetween(Teddy, stool), 0, 2);
    }

    [Theory]
    [InlineData("Little stool")] // too small for a grown-up
    [InlineData("Cat's stool")]
    public void Whoever_does_not_fit_or_comes_to_a_pet_stands_beside_it(string name)
    {
        Socket stool = Part<Socket>($"{name}/Seat");
        SocketHandlerBase first = stool.Elements[0];
        Draggable mum = BringByTheFace("Mum", stool);
        Assert.Same(first, Assert.Single(stool.Elements));
        Assert.InRange(DistanceBetween(mum, stool), 1, 2); // beside the stool, and not in front of it
    }

    /// <summary>Returns how far a thing is beside a seat, in units.</summary>
    private static float DistanceBetween(Draggable thing, Socket seat) => MathF.Abs(thing.Transform.X - seat.Transform.X);

    /// <summary>Takes somebody by the face and lets go with the finger on the seat, so that the body hangs below the seat.</summary>
    private Draggable BringByTheFace(string name, Socket to)
    {
        Draggable guest = Toy(name);
        Vector2 chin = guest.GetComponent<CharacterController>()!.Head!.Transform.PositionXY;
        Vector2 face = chin + new Vector2(0, 0.4f);
        FingerDown(face).MoveTo(to.Transform.PositionXY).Rest(8).Up();
        WaitSeconds(1);
        return guest;
    }
}
