using Content;
using Content.Animals;
using Content.Beauty;
using Content.Water;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

public class SeaTests() : PropTest(FurnishRoom)
{
    private const float WATERLINE = 548;
    private const float MIDDLE = 900;

    private static Talloway15FishMovement School => Part<Talloway15FishMovement>("School");

    private static void FurnishRoom(Stage room)
    {
        room.AddSea(400, 1366, WATERLINE, 745, (440, 1330, 570, 710));
        room.AddToy(Pictures.Harbour.BeachBall, Stuff.Ball, 80, 700).Named("Ball").Bouncy();
        room.AddToy(Icons.Chair, Stuff.Wood, 200, 700, height: 130).Named("Chair");
        room.AddPerson(Cast.Ravi, 300, 740);
        room.AddPet(Species.Dog, 200, 740, Pictures.Farm.Neckerchief).Named("Dog");
        room.AddMagicSweets(1600, 650);
    }

    [Theory]
    [InlineData("Ball", 200)]
    [InlineData("Chair", 200)]
    [InlineData("Ravi", 200)]
    [InlineData("Dog", 200)]
    [InlineData("Ball", 740)] // let go below the surface
    [InlineData("Ravi", 700)]
    public void Whatever_goes_into_the_water_floats_until_it_is_fetched(string name, float y)
    {
        Carry(Toy(name), MIDDLE, y);
        WaitSeconds(3);
        AssertFloats(name);

        Restart();
        AssertFloats(name);

        Tap(Toy(name));
        WaitSeconds(3);
        AssertFloats(name);

        Carry(Toy(name), 200, 500);
        Assert.InRange(Toy(name).GetLowestPoint, 0, 2);
        WaitSeconds(3);
        Assert.Equal(0, MeasureMovement(() => Toy(name).Transform.Y), 0.001f);
        Assert.Equal(name != "Ball", Toy(name).kinematicWhenDown);
    }

    [Fact]
    public void A_fish_swims_until_it_is_caught_lies_still_ashore_and_swims_off_when_it_is_back()
    {
        WaitSeconds(1);
        Transform fish = School.individualFishes[0].transform;
        foreach (var other in School.individualFishes[1..]) Object.DestroyNow(other.transform.GameObject); // it could hide the fish
        AssertSwims(fish);
        Assert.Null(Reach.FindTouchableSpot(fish.GetComponent<Draggable>()!));

        Assert.True(fish.Parent!.GetComponent<Socket>()!.TryToRemove(fish.GameObject, drop: false));
        fish.PositionXY = Board.Point(200, 500); // out of the way of the others
        Carry(fish.GetComponent<Draggable>()!, 200, 700);
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => fish.X), 0.001f);
        Assert.Equal((0, false), (fish.LocalAngle, fish.GetComponentBelow<SpriteRenderer>()!.FlipY));

        foreach (float y in new float[] { 300, 650 })
        {
            Carry(fish.GetComponent<Draggable>()!, MIDDLE, y);
            WaitSeconds(1);
            AssertSwims(fish);
            Assert.Equal(1, School.individualFishes.Count(listed => listed.transform == fish));
            fish.Parent!.GetComponent<Socket>()!.TryToRemove(fish.GameObject, drop: false);
            fish.PositionXY = Board.Point(200, 500);
        }
    }

    [Fact]
    public void Whoever_falls_in_keeps_hold_of_things_and_what_they_let_go_floats_too()
    {
        Carry(Toy("Ball"), Part<Socket>("Ravi/Hand Left Socket"));
        Carry(Toy("Ravi"), MIDDLE, 300);
        WaitSeconds(3);
        Assert.True(Part<Socket>("Ravi/Hand Left Socket").IsHoldingMe(Toy("Ball").GameObject));
        AssertFloats("Ravi");

        Assert.True(Part<Socket>("Ravi/Hand Left Socket").TryToRemove(Toy("Ball"), drop: true));
        WaitSeconds(3);
        AssertFloats("Ball");
    }

    [Fact]
    public void A_swimmer_floats_on_after_a_photograph_for_the_strip_and_after_a_flight()
    {
        Carry(Toy("Ravi"), MIDDLE, 300);
        PeopleStrip.Show(Person("Ravi").GetShareableCategory(), force: false);
        MenuCharacterElement picture = PeopleStrip.menuCharacterElements.Single(picture => picture.character == Person("Ravi"));
        picture.PrepareCharacter();
        Tick();
        picture.CaptureCharacter(scale: 100, out _, out _);
        PeopleStrip.Hide(force: false);
        WaitSeconds(1);
        AssertFloats("Ravi");

        float height = Toy("Ravi").Transform.Y;
        Toy("sweet-floating").GetRequiredComponent<SpecialSeeds>().AddEffectToCharacter(Person("Ravi").Transform);
        WaitSeconds(3);
        Assert.InRange(Toy("Ravi").Transform.Y, height + 1, height + 3);
        WaitSeconds(8);
        AssertFloats("Ravi");
    }

    [Fact]
    public void What_was_carried_away_is_there_again_once()
    {
        WaitSeconds(1);
        int fish = School.individualFishes.Count;
        int shells = Part<Socket>("Sea bed").Count;
        Assert.Equal((SeaLife.Fishes.Length, SeaLife.Shells.Length), (fish, shells));
        Draggable starfish = Part<Socket>("Sea bed").Elements.First().GetComponent<Draggable>()!;
        string name = starfish.Name;
        Transform lost = School.individualFishes[2].transform;
        Carry(starfish, 200, 700);
        Object.DestroyNow(lost.GameObject);

        for (int visit = 0; visit < 2; visit++)
        {
            LeaveAndComeBack();
            WaitSeconds(1);
            Assert.Equal((fish, shells), (School.individualFishes.Count, Part<Socket>("Sea bed").Count));
            Assert.Equal(2, All<Draggable>().Count(thing => thing.Name.StartsWith(name)));
        }
    }

    private void AssertSwims(Transform fish)
    {
        Assert.InRange(MeasureMovement(() => fish.X), 0.2f, 4);
        foreach (float end in new float[] { 5, 12 })
        {
            School.FishGoTo(fish, new Vector2(end, fish.Y));
            bool isLeft = end < fish.X;
            Assert.InRange(Maths.DeltaAngle(isLeft ? 180 : 0, fish.LocalAngle), -1, 1); // nose first
            Assert.Equal(isLeft, fish.GetComponentBelow<SpriteRenderer>()!.FlipY);
        }
    }

    private void AssertFloats(string name)
    {
        Draggable thing = Toy(name);
        List<Bounds> seen = [];
        for (int i = 0; i < 30; i++)
        {
            WaitSeconds(0.2f);
            seen.Add(thing.draggableCollider.Bounds);
        }
        float waterline = Here.Place.Point(0, WATERLINE).Y;
        Assert.All(seen, box => Assert.InRange(waterline, box.Min.Y, box.Max.Y));
        Assert.InRange(seen.Max(box => box.Min.Y) - seen.Min(box => box.Min.Y), 0.05f, 0.6f);
        Assert.NotNull(Reach.FindTouchableSpot(thing));
    }
}
