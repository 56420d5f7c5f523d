using Content;
using Content.Animals;
using Content.Beauty;
using Content.Water;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests deep water, seen from the side. Things and people float on it, fish swim in it, and starfish and shells lie on its bed. To its
/// left is a shore.
/// </summary>
public class SeaTests() : PropTest(FurnishRoom)
{
    // Pixels from the upper left corner of the place.
    private const float SEA_X = 900; // the middle of the sea
    private const float WATERLINE_Y = 548;
    private const float SHORE_X = 200;

    private static Talloway15FishMovement School => Part<Talloway15FishMovement>("School");

    private static void FurnishRoom(Stage room)
    {
        room.AddSea(left: 400, right: 1366, WATERLINE_Y, bed: 745, fish: (Left: 440, Right: 1330, Top: 570, Bottom: 710));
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
        Carry(Toy(name), SEA_X, y);
        WaitSeconds(3);
        AssertFloats(name);

        Restart();
        AssertFloats(name);

        Tap(Toy(name));
        WaitSeconds(3);
        AssertFloats(name);

        Carry(Toy(name), SHORE_X, 500);
        Assert.InRange(Toy(name).GetLowestPoint, 0, 2);
        WaitSeconds(3);
        Assert.Equal(0, MeasureMovement(() => Toy(name).Transform.Y), 0.001f);
        bool bounces = name == "Ball"; // only the physics can make a thing bounce
        Assert.Equal(!bounces, Toy(name).kinematicWhenDown);
    }

    [Fact]
    public void A_fish_swims_until_it_is_caught_lies_still_ashore_and_swims_off_when_it_is_back()
    {
        WaitSeconds(1);
        Transform fish = School.individualFishes[0].transform;
        foreach (Talloway15FishMovement.IndividualFishes other in School.individualFishes[1..])
            Object.DestroyNow(other.transform.GameObject); // it could hide the fish
        AssertSwimsNoseFirst(fish);
        Assert.Null(Reach.FindTouchableSpot(fish.GetComponent<Draggable>()!)); // bare fingers can't catch it

        Catch(fish);
        Carry(fish.GetComponent<Draggable>()!, SHORE_X, 700);
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => fish.X), 0.001f);
        Assert.Equal(0, fish.LocalAngle);
        Assert.False(fish.GetComponentBelow<SpriteRenderer>()!.FlipY);

        // It swims off whether a finger lets it go above the water or in it.
        foreach (float y in new float[] { 300, 650 })
        {
            Carry(fish.GetComponent<Draggable>()!, SEA_X, y);
            WaitSeconds(1);
            AssertSwimsNoseFirst(fish);
            Assert.Equal(1, School.individualFishes.Count(listed => listed.transform == fish));
            Catch(fish);
        }
    }

    [Fact]
    public void Whoever_falls_in_keeps_hold_of_things_and_what_they_let_go_floats_too()
    {
        Carry(Toy("Ball"), Part<Socket>("Ravi/Hand Left Socket"));
        Carry(Toy("Ravi"), SEA_X, 300);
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
        Carry(Toy("Ravi"), SEA_X, 300);
        PhotographInStrip(Person("Ravi"));
        WaitSeconds(1);
        AssertFloats("Ravi");

        // A magic sweet makes Ravi fly for a while.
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
        Assert.Equal(SeaLife.Fishes.Length, fish);
        Assert.Equal(SeaLife.Shells.Length, shells);

        // A starfish is carried ashore, and a fish into another place.
        Draggable starfish = Part<Socket>("Sea bed").Elements.First().GetComponent<Draggable>()!;
        string name = starfish.Name;
        Transform lostFish = School.individualFishes[2].transform;
        Carry(starfish, SHORE_X, 700);
        Object.DestroyNow(lostFish.GameObject);

        for (int visit = 0; visit < 2; visit++)
        {
            LeaveAndComeBack();
            WaitSeconds(1);
            Assert.Equal(fish, School.individualFishes.Count);
            Assert.Equal(shells, Part<Socket>("Sea bed").Count);
            Assert.Equal(2, All<Draggable>().Count(thing => thing.Name.StartsWith(name))); // the starfish ashore, and a new one
        }
    }

    /// <summary>Takes a fish out of the water, as a net does, and puts it above the shore, where no other fish hides it.</summary>
    private static void Catch(Transform fish)
    {
        Assert.True(fish.Parent!.GetComponent<Socket>()!.TryToRemove(fish.GameObject, drop: false));
        fish.PositionXY = Board.Point(SHORE_X, 500);
    }

    /// <summary>Opens the strip of people, takes somebody's picture there, and shuts it.</summary>
    private void PhotographInStrip(CharacterController person)
    {
        PeopleStrip.Show(person.GetShareableCategory(), force: false);
        MenuCharacterElement picture = PeopleStrip.menuCharacterElements.Single(picture => picture.character == person);
        picture.PrepareCharacter();
        Tick();
        picture.CaptureCharacter(scale: 100, out _, out _);
        PeopleStrip.Hide(force: false);
    }

    /// <summary>Asserts that a fish swims about, sends it to both ends of the sea, and asserts that it turns to where it swims.</summary>
    private void AssertSwimsNoseFirst(Transform fish)
    {
        Assert.InRange(MeasureMovement(() => fish.X), 0.2f, 4);
        foreach (float endX in new float[] { 5, 12 })
        {
            School.FishGoTo(fish, new Vector2(endX, fish.Y));
            bool swimsLeft = endX < fish.X;
            Assert.InRange(Maths.DeltaAngle(swimsLeft ? 180 : 0, fish.LocalAngle), -1, 1);
            Assert.Equal(swimsLeft, fish.GetComponentBelow<SpriteRenderer>()!.FlipY); // or it would swim on its back
        }
    }

    /// <summary>Watches something for six seconds, and asserts that it bobs at the waterline, where a finger can reach it.</summary>
    private void AssertFloats(string name)
    {
        Draggable thing = Toy(name);
        List<Bounds> seen = [];
        for (int i = 0; i < 30; i++)
        {
            WaitSeconds(0.2f);
            seen.Add(thing.draggableCollider.Bounds);
        }
        float waterline = Here.Place.Point(0, WATERLINE_Y).Y;
        Assert.All(seen, box => Assert.InRange(waterline, box.Min.Y, box.Max.Y));
        float rise = seen.Max(box => box.Min.Y) - seen.Min(box => box.Min.Y);
        Assert.InRange(rise, 0.05f, 0.6f);
        Assert.NotNull(Reach.FindTouchableSpot(thing));
    }
}
