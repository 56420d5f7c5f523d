using Content;
using Content.Cooking;
using Content.Toys;
using Framework.Extensions;

namespace Play;

public class PicnicTests() : PeopleTest(null)
{
    /// <param name="aside">Where nothing else is to sit on.</param>
    [Theory]
    [InlineData("Campsite", 240)]
    [InlineData("FairyGarden", 240)]
    [InlineData("Garden", -250)]
    [InlineData("Playground", 240)]
    [InlineData("PuzzleIsland", 240)]
    [InlineData("Roof", 240)]
    [InlineData("Stable", 240)]
    public void Whoever_is_let_go_on_the_blanket_sits_behind_the_food_and_stands_beside_it(string place, float aside)
    {
        Enter(place);
        Socket blanket = Part<Socket>("Picnic/Seat");
        Vector2 middle = blanket.Transform.PositionXY;
        float x = Board.Pixels(middle.X - Here.Place.LeftEnd);

        Draggable teddy = AddToy(() => CuddlyToys.TeddyBear.New(), x - 330);
        Vector2 end = middle + Board.Offset(130, 0);
        Carry(teddy, end);
        Assert.Equal(end.X, teddy.Transform.X, 0.3f);
        Object.DestroyNow(teddy.GameObject);

        List<CharacterController> guests = [];
        foreach ((CastMember who, float at) in new (CastMember, float)[] { (Cast.Dad, 30), (Cast.Kofi, 60), (Cast.Bo, -140) })
        {
            guests.Add(AddPerson(who, x + 330));
            Carry(guests[^1].GetRequiredComponent<Draggable>(), middle + Board.Offset(at, 40 - who.Kind.LegLength));
        }
        Draggable apple = AddToy(() => Foods.RedApple.New(), x - 330);
        Carry(apple, middle + Board.Offset(0, 40));

        InputManager input = ManagerRunner.Find<InputManager>()!;
        Assert.All(guests, guest => Assert.Equal((CharacterState.Sitting, blanket.Transform), (guest.state, guest.Transform.Parent)));
        Assert.All(guests, guest =>
            Assert.Same(guest.GetRequiredComponent<Draggable>(), input.GetObjectAtPosition(EyesOf(guest))));
        Assert.NotNull(Reach.FindTouchableSpot(apple));

        Carry(guests[1].GetRequiredComponent<Draggable>(), middle + Board.Offset(aside, 20));
        Assert.Equal(CharacterState.Standing, guests[1].state);
    }
}
