using Content;
using Content.Animals;
using Content.Cooking;
using Content.Plants;
using Content.Toys;

namespace Play;

/// <summary>
/// Tests of animals that eat what a finger brings to their mouths: toys, such as a cuddly bear, and pets. A toy nibbles at food that is
/// held there, and swallows food that is let go there.
/// </summary>
public class FeedingTests() : PropTest(FurnishRoom)
{
    private const float FLOOR_Y = 700; // pixels
    private const float BOARD_Y = 350; // pixels: right above the board
    private const float MOUSE_X = 560; // pixels

    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Penguins.Penguin, 200, 700);
        room.AddToy(CuddlyToys.TeddyBear, 400, 700);
        room.AddToy(Horses.NewHorse(), 700, 700);
        room.AddSquirrel((960, 300), (1200, 300));
        room.AddToy(Foods.RedApple, 60, 744);
        room.AddToy(Belongings.Dummy(), 1100, 744);
        room.AddToy(Foods.Carrot with { Height = 90 }, 1000, 744);
        room.AddToy(Flowers.FourLeafClover, 900, 744);
        room.AddToy(Icons.MouseFace, Stuff.Plush, MOUSE_X, FLOOR_Y, height: 60).BehavesLikeAnimal();
        room.AddFurniture("Board", MOUSE_X, 560).AddShelf(-100, 100, -200);
        room.AddFurniture("Rock", 240, 560).AddShelf(-80, 80, -200).AddToy(CuddlyToys.Turtle);
        room.AddPet(Species.Cat, 1160, 744).Named("Cat");
        room.AddFurniture("Box", 1240, 700).AddContainer(0, -20, width: 160, reachAbove: 160);
        room.AddToy(Content.Toy.NewFood(Icons.Cookie, height: 40).Named("Made cookie").NeverComesBack(), 130, 744);
    }

    [Theory, InlineData("Penguin/Mouth"), InlineData("teddy-bear/Mouth"), InlineData("Horse/Head/Mouth"), InlineData("Squirrel/Mouth")]
    public void An_animal_nibbles_at_what_is_held_to_it_and_swallows_what_is_let_go_there(string mouth)
    {
        Draggable apple = Toy("red-apple");
        Finger finger = Hold(apple, PivotForMiddleAt(Part<Socket>(mouth).Transform.PositionXY, apple)).Rest(frames: 4);
        Assert.Equal("red-apple-bitten-1", SpriteOf(apple));
        finger.Up();
        WaitSeconds(1);
        Assert.False(IsShown("red-apple"));

        WaitUntil(() => IsShown("red-apple"), maxSeconds: 40); // the apple grows back
        Assert.Equal("red-apple", SpriteOf(apple));
    }

    [Fact]
    public void A_turtle_eats_what_is_let_go_at_its_mouth_far_ahead_of_it()
    {
        Draggable apple = Toy("red-apple");
        Bounds picture = Toy("turtle").GetComponentBelow<SpriteRenderer>()!.Bounds;
        var mouthInPicture = new Vector2(0.12f, 0.66f); // as shares of its width and height, from the upper left corner
        Vector2 mouth = new(picture.Min.X + mouthInPicture.X * picture.Size.X, picture.Max.Y - mouthInPicture.Y * picture.Size.Y);
        Carry(apple, PivotForMiddleAt(mouth, apple));
        Assert.False(IsShown("red-apple"));
    }

    [Fact]
    public void What_is_put_down_beside_an_animal_stays_there_whole()
    {
        Carry(Toy("red-apple"), 300, 740);
        WaitSeconds(1);
        Assert.True(IsShown("red-apple"));
        Assert.Equal("red-apple", SpriteOf(Toy("red-apple")));
    }

    [Theory, InlineData(FLOOR_Y), InlineData(BOARD_Y)]
    public void What_is_put_down_right_before_it_is_not_eaten(float y)
    {
        Draggable mouse = Toy("mouse-face");
        Draggable apple = Toy("red-apple");
        Carry(mouse, MOUSE_X, y);
        float appleBottom = mouse.GetLowestPoint - 0.03f; // a little lower than the mouse's feet, so right before it
        float appleBottomToPivot = apple.Transform.Y - apple.GetLowestPoint;
        Carry(apple, new Vector2(mouse.Transform.X + 0.1f, appleBottom + appleBottomToPivot));
        Assert.True(IsShown("red-apple"));
    }

    [Theory, InlineData(FLOOR_Y), InlineData(BOARD_Y)]
    public void The_smallest_is_fed_what_is_larger_than_itself(float y)
    {
        Draggable mouse = Toy("mouse-face"); // is 60 pixels high
        Draggable carrot = Toy("carrot"); // is 90 pixels high
        Carry(mouse, MOUSE_X, y);
        Vector2 belowMouth = Part<Socket>("mouse-face/Mouth").Transform.PositionXY - new Vector2(0, 0.1f);
        Carry(carrot, PivotForMiddleAt(belowMouth, carrot));
        Assert.False(IsShown("carrot"));
    }

    [Fact]
    public void Clover_is_eaten_too()
    {
        Carry(Toy("four-leaf-clover"), Part<Socket>("Horse/Head/Mouth"));
        Assert.False(IsShown("four-leaf-clover"));
    }

    // A child who packs a toy into a box with groceries doesn't mean to feed the toy.
    [Theory, InlineData("mouse-face", "mouse-face/Mouth", false), InlineData("Cat", "Eating place", true)]
    public void Among_groceries_a_toy_leaves_those_alone_that_are_put_to_it_and_a_pet_eats_them(string animal, string mouth, bool isEaten)
    {
        Carry(Toy(animal), Part<Socket>("Box/Inside"));
        Carry(Toy("red-apple"), Part<Socket>(mouth));
        Assert.Equal(!isEaten, IsShown("red-apple"));
        Assert.True(Toy(animal).IsChildOf(Part<Socket>("Box/Inside")));
    }

    [Fact]
    public void What_would_never_grow_back_is_eaten_only_in_bites()
    {
        Draggable cookie = Toy("Made cookie");
        Vector2 mouth = Part<Socket>("teddy-bear/Mouth").Transform.PositionXY;
        Carry(cookie, mouth);
        Assert.True(IsShown("Made cookie")); // when a finger lets go of such a cookie there, the bear only tastes it

        Hold(cookie, mouth); // while a finger holds the cookie there, the bear eats all of it
        WaitUntil(() => cookie == null);
    }

    [Fact]
    public void A_dummy_stays_in_a_bears_mouth()
    {
        Carry(Toy("dummy"), Part<Socket>("teddy-bear/Mouth"));
        Assert.True(Toy("dummy").IsChildOf(Toy("teddy-bear")));
    }

    /// <summary>Returns where to hold the pivot of a food, so that the food's middle is at a point, such as a mouth.</summary>
    private static Vector2 PivotForMiddleAt(Vector2 point, Draggable food)
    {
        Vector2 middleToPivot = food.Transform.PositionXY - food.draggableCollider.Bounds.Center.XY();
        return point + middleToPivot;
    }
}
