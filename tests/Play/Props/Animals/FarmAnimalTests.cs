using Content;
using Content.Animals;
using Content.Rides;

namespace Play;

public class FarmAnimalTests() : PropTest(FurnishRoom)
{
    private static int FleeceCount => All<Draggable>().Count(toy => toy.Name.StartsWith("wool"));

    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Horses.NewHorse(), 180, 700);
        room.AddToy(Sheep.NewSheep(), 430, 700);
        room.AddToy(Sheep.NewShears(), 560, 740);
        room.AddToy(Hens.White, 620, 640);
        room.AddFood(Icons.Carrot, 330, 744, height: 50);
        room.AddPerson(Cast.Ollie, 720, 700);
        room.AddTractor(1130, 720);
    }

    [Fact]
    public void A_sheep_gives_its_wool_and_gets_a_jumper_for_it()
    {
        Vector2 floor = new(6, 1);
        Hold(Toy("shears"), Toy("Sheep").Transform.PositionXY + new Vector2(0, 0.7f)).MoveTo(floor).Up();
        WaitSeconds(2);
        Assert.True(IsShown("sheep-body-shorn"));
        Assert.False(IsShown("sheep-body-woolly"));
        Assert.Equal(1, FleeceCount);

        Carry(Toy("wool(Clone)"), Toy("Sheep").Transform.PositionXY + new Vector2(0, 0.9f));
        WaitSeconds(1);
        Assert.True(IsShown("sheep-jumper"));
        Assert.Equal(0, FleeceCount);

        Restart();
        WaitUntil(() => IsShown("sheep-body-woolly"), maxSeconds: 60);
        Assert.False(IsShown("sheep-jumper"));
    }

    [Fact]
    public void A_hen_lays_an_egg_at_a_tap_and_a_chick_hatches_at_the_next()
    {
        Tap(Toy("Hen"));
        WaitSeconds(1);
        Draggable egg = Assert.Single(All<Draggable>(), toy => toy.Name.StartsWith("egg-white"));

        Tap(egg);
        Assert.True(IsShown($"{egg.Name}/hatching-chick"));
    }

    [Fact]
    public void A_horse_eats_what_is_held_to_its_mouth_and_takes_a_child_along()
    {
        Carry(Toy("Ollie"), Part<Socket>("Horse/Picture/Seat"));
        float startX = Person("Ollie").Transform.X;
        Finger finger = Hold(Toy("carrot"), Part<Socket>("Horse/Picture/Head/Mouth").Transform.PositionXY);
        Assert.True(IsShown("Horse/Picture/Head/horse-mouth-open"));
        WaitSeconds(4);
        finger.Up();
        Assert.False(IsShown("carrot"));

        Carry(Toy("Horse"), 400, 690);
        Restart();
        Assert.True(Person("Ollie").Transform.X > startX + 1.5f);
        Assert.True(Part<Socket>("Horse/Picture/Seat").IsHoldingMe(Person("Ollie").GameObject));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_tractor_comes_home_even_if_the_child_left_meanwhile(bool leaves)
    {
        Transform team = Part<Transform>("Tractor/Team"); // the tractor with its driver and trailer
        Tap("tractor-front");
        WaitSeconds(3);
        Assert.True(team.LocalX > 1);
        if (leaves) LeaveAndComeBack();
        WaitSeconds(12);

        Assert.Equal(0, Part<Transform>("Tractor/Team").LocalX, 0.01f);
        Assert.Equal(0, CountPlaying(Sounds.Farm.Tractor));
    }
}
