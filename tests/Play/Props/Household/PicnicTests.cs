using Content;
using Content.Cooking;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>Tests picnic blankets, on which several people sit wherever they are let go. Their food lies before them.</summary>
public class PicnicTests() : PeopleTest(place: null) // each case enters another place
{
    /// <param name="besideBlanketX">A spot of free ground, in pixels from the blanket's middle.</param>
    [Theory]
    [InlineData("Campsite", 240)]
    [InlineData("FairyGarden", 240)]
    [InlineData("Garden", -250)]
    [InlineData("Playground", 240)]
    [InlineData("PuzzleIsland", 240)]
    [InlineData("Roof", 240)]
    [InlineData("Stable", 240)]
    public void Whoever_is_let_go_on_the_blanket_sits_behind_the_food_and_stands_beside_it(string place, float besideBlanketX)
    {
        const float DISTANCE_OF_NEWCOMERS = 330; // pixels from the blanket's middle to where people and toys are added

        Enter(place);
        Socket blanket = Part<Socket>("Picnic/Seat");
        Vector2 middle = blanket.Transform.PositionXY;
        float middleX = Board.Pixels(middle.X - Here.Place.LeftEnd);

        // A toy stays on the blanket where it is let go.
        Draggable teddy = AddToy(() => CuddlyToys.TeddyBear.New(), middleX - DISTANCE_OF_NEWCOMERS);
        Vector2 endOfBlanket = middle + Board.Offset(130, 0);
        Carry(teddy, endOfBlanket);
        Assert.Equal(endOfBlanket.X, teddy.Transform.X, 0.3f);
        Object.DestroyNow(teddy.GameObject);

        // Three people sit down behind an apple. Dad and Kofi are close together, but a finger must find everybody's face, and the apple.
        CharacterController dad = LetGoOnBlanket(Cast.Dad, 30);
        CharacterController kofi = LetGoOnBlanket(Cast.Kofi, 60);
        CharacterController bo = LetGoOnBlanket(Cast.Bo, -140);
        Draggable apple = AddToy(() => Foods.RedApple.New(), middleX - DISTANCE_OF_NEWCOMERS);
        Carry(apple, middle + Board.Offset(0, 40));
        CharacterController[] guests = [dad, kofi, bo];
        InputManager input = ManagerRunner.Find<InputManager>()!;
        Assert.All(guests, guest =>
        {
            Assert.Equal(CharacterState.Sitting, guest.state);
            Assert.Equal(blanket.Transform, guest.Transform.Parent);
        });
        Assert.All(guests, guest => Assert.Same(guest.GetRequiredComponent<Draggable>(), input.GetObjectAtPosition(EyesOf(guest))));
        Assert.NotNull(Reach.FindTouchableSpot(apple));

        // Whoever is put down beside the blanket stands.
        Carry(kofi.GetRequiredComponent<Draggable>(), middle + Board.Offset(besideBlanketX, 20));
        Assert.Equal(CharacterState.Standing, kofi.state);

        // Adds somebody beside the blanket, and carries them onto it. The x is in pixels from the blanket's middle.
        CharacterController LetGoOnBlanket(CastMember who, float x)
        {
            const float FEET_Y = 40; // pixels below the blanket's middle

            CharacterController guest = AddPerson(who, middleX + DISTANCE_OF_NEWCOMERS);
            float hipsY = FEET_Y - who.Kind.LegLength; // people are carried by a point at their hips
            Carry(guest.GetRequiredComponent<Draggable>(), middle + Board.Offset(x, hipsY));
            return guest;
        }
    }
}
