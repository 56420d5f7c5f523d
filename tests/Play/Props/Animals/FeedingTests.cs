using Content;
using Content.Animals;
using Content.Cooking;
using Content.Plants;
using Content.Toys;

namespace Play;

public class FeedingTests() : PropTest(FurnishRoom)
{
    private const float FLOOR_Y = 700; // pixels
    private const float BOARD_Y = 350; // pixels: right above the board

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
        room.AddToy(Icons.MouseFace, Stuff.Plush, 560, 700, height: 60).BehavesLikeAnimal();
        room.AddFurniture("Board", 560, 560).AddShelf(-100, 100, -200);
        room.AddFurniture("Rock", 240, 560).AddShelf(-80, 80, -200).AddToy(CuddlyToys.Turtle);
        room.AddPet(Species.Cat, 1160, 744).Named("Cat");
        room.AddFurniture("Box", 1240, 700).AddContainer(0, -20, width: 160, reachAbove: 160);
        room.AddToy(Content.Toy.NewFood(Icons.Cookie, height: 40).Named("Made cookie").NeverComesBack(), 130, 744);
    }

    [Theory, InlineData("Penguin/Mouth"), InlineData("teddy-bear/Mouth"), InlineData("Horse/Head/Mouth"), InlineData("Squirrel/Mouth")]
    public void An_animal_nibbles_at_what_is_held_to_it_and_swallows_what_is_let_go_there(string mouth)
    {
        Draggable apple = Toy("red-apple");
        Vector2 middleToPivot = apple.Transform.PositionXY - apple.draggableCollider.Bounds.Center.XY();
        Finger finger = Hold(apple, Part<Socket>(mouth).Transform.PositionXY + middleToPivot).Rest(frames: 4);
        Assert.Equal("red-apple-bitten-1", SpriteOf(apple));
        finger.Up();
        WaitSeconds(1);
        Assert.False(IsShown("red-apple"));

        WaitUntil(() => IsShown("red-apple"), maxSeconds: 40);
        Assert.Equal("red-apple", SpriteOf(apple));
    }

    [Fact]
    public void A_turtle_eats_what_is_let_go_at_its_mouth_far_ahead_of_it()
    {
        Draggable apple = Toy("red-apple");
        Bounds drawn = Toy("turtle").GetComponentBelow<SpriteRenderer>()!.Bounds;
        Vector2 mouth = new(drawn.Min.X + 0.12f * drawn.Size.X, drawn.Max.Y - 0.66f * drawn.Size.Y); // as the picture shows it
        Vector2 middleToPivot = apple.Transform.PositionXY - apple.draggableCollider.Bounds.Center.XY();
        Carry(apple, mouth + middleToPivot);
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
        Carry(mouse, 560, y);
        float appleBottom = mouse.GetLowestPoint - 0.03f; // a little lower than the mouse's feet, so right before it
        Carry(apple, new Vector2(mouse.Transform.X + 0.1f, appleBottom + apple.Transform.Y - apple.GetLowestPoint));
        Assert.True(IsShown("red-apple"));
    }

    [Theory, InlineData(FLOOR_Y), InlineData(BOARD_Y)]
    public void The_smallest_is_fed_what_is_larger_than_itself(float y)
    {
        Draggable mouse = Toy("mouse-face");
        Draggable carrot = Toy("carrot");
        Carry(mouse, 560, y);
        Vector2 belowMouth = Part<Socket>("mouse-face/Mouth").Transform.PositionXY - new Vector2(0, 0.1f);
        Vector2 middleToPivot = carrot.Transform.PositionXY - carrot.draggableCollider.Bounds.Center.XY();
        Carry(carrot, belowMouth + middleToPivot);
        Assert.False(IsShown("carrot"));
    }

    [Fact]
    public void Clover_is_eaten_too()
    {
        Carry(Toy("four-leaf-clover"), Part<Socket>("Horse/Head/Mouth"));
        Assert.False(IsShown("four-leaf-clover"));
    }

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
        Assert.True(IsShown("Made cookie"));

        Hold(cookie, mouth);
        WaitUntil(() => cookie == null);
    }

    [Fact]
    public void A_dummy_stays_in_a_bears_mouth()
    {
        Carry(Toy("dummy"), Part<Socket>("teddy-bear/Mouth"));
        Assert.True(Toy("dummy").IsChildOf(Toy("teddy-bear")));
    }
}
