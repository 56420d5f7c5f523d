namespace Play;

/// <summary>
/// Tests that what looks loose can be taken: coconuts from a palm, an egg from a nest, an animal that looks out of its home. Until then,
/// such a thing is a part of the scenery. A finger that takes it gets a new toy.
/// </summary>
public class TakingTests : PlaceTest
{
    [Theory]
    [InlineData("PirateBay", "Palm/Coconuts", "coconut")]
    [InlineData("PuzzleIsland", "hibiscus-bush/Leaves", "hibiscus")]
    [InlineData("PuzzleIsland", "Sleepy head/Nest", "egg-white")]
    [InlineData("ShipCabin", "Gold heap/Crown", "crown")]
    [InlineData("ShipCabin", "Gold heap/Blue gem", "gem-blue")]
    [InlineData("Stable", "Rose arch/Roses", "rose")]
    [InlineData("Mountain", "Snowman/Body/snowman-nose", "carrot")]
    [InlineData("Street", "garage/garage-tyre", "garage-tyre")]
    [InlineData("Garage", "Tyre pile/tyre-pile-front", "tyre")]
    [InlineData("Campsite", "Wood pile", "log")]
    [InlineData("Cafe", "Pizza oven/Logs", "log")]
    [InlineData("Playground", "Stray balloon/Drifting", "Helium balloon")]
    [InlineData("FairyGarden", "Bunny's lawn/Bunny", "White rabbit")]
    [InlineData("FairyGarden", "Rainbow tree/Chameleon", "Chameleon")]
    [InlineData("FairyGarden", "Parrot's stand/Parrot", "Chattering parrot")]
    [InlineData("FairyGarden", "Butterfly", "butterfly")]
    [InlineData("Playground", "Treetops/Squirrel", "chipmunk")]
    [InlineData("Roof", "Bird bath/Perch/Titmouse", "titmouse")]
    [InlineData("Roof", "Pigeon", "pigeon")]
    [InlineData("PuzzleIsland", "Monkey's vine/Swinging monkey", "Swinging monkey")]
    [InlineData("GhostRoom", "Bat", "bat")]
    [InlineData("Kitchen", "Mouse hole", "mouse")]
    [InlineData("Studio", "Hamster cage", "hamster")]
    public void Whoever_pulls_at_it_has_it_in_hand(string place, string part, string toy)
    {
        Enter(place);
        HashSet<Draggable> before = [.. All<Draggable>()];

        Finger finger = Press(Part<Clickable>(part));
        finger.MoveTo(finger.WorldPoint + new Vector2(0.6f, -0.4f), frames: 8).Rest(1); // a short pull aside and down

        Draggable taken = FindNewToy(before);
        Assert.StartsWith(toy, taken.Name);
        Assert.True(Vector2.Distance(finger.WorldPoint, taken.Transform.PositionXY) < 1);
    }

    [Theory]
    [InlineData("Garden", "Molehill", "Molehill/Digger", "hedgehog")]
    [InlineData("Garden", "Bird house", "Bird house/Chick", "front-facing-baby-chick")]
    [InlineData("Garage", "Manhole", "Manhole/beaver", "beaver")]
    [InlineData("Stable", "Hedge maze/maze-2/maze-2", "Hedge maze/rabbit", "rabbit")]
    [InlineData("Farm", "Scarecrow", "Scarecrow/crow", "crow")]
    [InlineData("Shop", "Fruit stand/fruit-stand", "Fruit stand/monkey", "monkey")]
    [InlineData("Bathroom", "Toilet/Flush", "Toilet/Frog", "frog")]
    [InlineData("Station", "Mole's home", "Mole's home/Mole", "mole-waving")]
    public void Whoever_looks_out_can_be_grabbed(string place, string home, string dweller, string toy)
    {
        Enter(place);
        Tap(home);
        Clickable animal = Part<Clickable>(dweller);
        WaitUntil(() => animal.clickableCollider.IsActiveAndEnabled, maxSeconds: 3);
        WaitSeconds(0.5f); // until the animal has come out
        HashSet<Draggable> before = [.. All<Draggable>()];

        Press(animal);

        Assert.StartsWith(toy, FindNewToy(before).Name);
    }

    [Theory]
    [InlineData("SkullIsland", "Parrot")]
    [InlineData("PuzzleIsland", "Hungry monkey")]
    [InlineData("WitchKitchen", "Owl")]
    [InlineData("WitchKitchen", "Black cat")]
    public void An_animal_that_was_carried_off_sits_where_it_sat(string place, string name)
    {
        Enter(place);
        Draggable animal = Toy(name);
        Transform? seat = animal.Transform.Parent;
        Vector2 home = animal.Transform.PositionXY;

        Carry(animal, home + new Vector2(2.6f, -3)); // to the floor beside its seat
        Assert.NotEqual(seat, animal.Transform.Parent);

        Carry(animal, home);
        Assert.Equal(seat, animal.Transform.Parent);
    }

    [Theory]
    [InlineData("CastleKitchen", "Mouse cook")]
    [InlineData("Farm", "Scarecrow")]
    [InlineData("GhostRoom", "Spider")]
    public void A_hat_comes_off_and_goes_on_again(string place, string wearer)
    {
        Enter(place);
        Socket head = Part<Socket>($"{wearer}/Hat Socket");
        Draggable hat = head.Elements[0].GetRequiredComponent<Draggable>();
        float floorY = Here.Place.Point(0, 740).Y;

        Carry(hat, new Vector2(head.Transform.X - 1.5f, floorY));
        Assert.Equal(0, head.Count);

        Carry(hat, head);
        Assert.Equal(1, head.Count);
    }

    /// <summary>Returns the one toy in the place that wasn't there before.</summary>
    private static Draggable FindNewToy(HashSet<Draggable> before) => Assert.Single(All<Draggable>(), toy => !before.Contains(toy));
}
