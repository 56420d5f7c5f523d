using Content;
using Content.Castle;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of a knight who wishes for food when he hears somebody eat, and eats what he is given.</summary>
public class HungryKnightTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddHungryKnight(900, 630);
        room.AddConeStand(600, 700);
        room.AddFood(Icons.RedApple, 300, 730, height: 40);
        room.AddPerson(Cast.Mila, 120, 720);
        room.AddToy(Eggs.Egg, 1200, 740);
    }

    private static bool IsWishing => IsShown("Hungry knight/knight-bubble");

    [Theory, InlineData("red-apple"), InlineData("Ice cone")]
    public void He_hears_a_bite_of_whatever_is_there_also_of_what_was_made_since(string food)
    {
        // When an ice cone is taken from its stand, another appears there. That one is eaten.
        if (food == "Ice cone") Carry(All<Draggable>().Find(toy => toy.Name.StartsWith(food, StringComparison.Ordinal))!, 400, 730);
        WaitSeconds(3);
        Draggable eaten = All<Draggable>().FindLast(toy => toy.Name.StartsWith(food, StringComparison.Ordinal))!;
        Assert.False(IsWishing);
        Finger finger = Hold(eaten, Person("Mila").GetComponentBelow<CharacterFace>()!.Transform.PositionXY);
        WaitUntil(() => IsWishing);
        finger.Up();
        WaitSeconds(8);
        Assert.False(IsWishing);
    }

    [Fact]
    public void He_still_hears_bites_after_a_pause()
    {
        PauseAndResume();
        WaitSeconds(3);
        Hold(Toy("red-apple"), Person("Mila").GetComponentBelow<CharacterFace>()!.Transform.PositionXY);
        WaitUntil(() => IsWishing);
    }

    [Fact]
    public void Fed_he_swallows_it_and_it_grows_back()
    {
        Draggable apple = Toy("red-apple");
        Carry(apple, 900, 380); // to the knight's mouth
        Assert.False(apple.GameObject.IsActiveInHierarchy);
        WaitSeconds(apple.respawnInterval + 2);
        Assert.NotNull(Reach.FindTouchableSpot(apple));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_hungry_knight_eats_an_egg_but_no_chick(bool isHatched)
    {
        if (isHatched) Tap(Toy("egg"));
        Carry(Toy("egg"), 900, 380);
        Assert.Equal(isHatched, IsShown("egg"));
    }
}
