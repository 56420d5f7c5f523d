using Content;
using Content.Plants;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Soil in a pot or a bed. A seed that is put there, or a bag of seeds that is held above, lets a plant grow. The child can pick its
/// fruits, which grow again. A tap clears the soil.
/// </summary>
public class SeedPlantTests() : PropTest(FurnishRoom)
{
    private const string BAG = "seed-bag-lollipop-full";
    private const int TOMATOES = 4; // on a grown plant
    private const float GROWING_SECONDS = 9; // from a sown seed to ripe fruits
    private const float SECONDS_TO_NEW_FRUIT = 11; // after one was picked

    private static readonly Vector2 _besidePot = new(2, 1); // units: too far from any soil for a bag to pour

    private static SeedPlant Pot => Part<SeedPlant>("Flower pot/Earth");

    private static SeedBag Bag => Part<SeedBag>(BAG);

    /// <summary>The fruits that hang on the plant in the pot. The last one has grown last.</summary>
    private static List<Draggable> Fruits => Pot.Transform.GetChild(0).GetComponentsBelow<Draggable>();

    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Soils.Pot, 400, 700);
        room.AddToy(Crop.Tomatoes.NewSeed(), 600, 720);
        room.AddToy(Crop.Pumpkins.NewSeed(), 700, 720);
        room.AddToy(Crop.Lollipops.NewSeedBag(), 850, 720);
        room.AddVegetableBed(1050, 640, Crop.Pumpkins, null, null); // two of its three spots are free
        room.AddFurniture("Bin", 160, 720).AddBin(0, -60, 100);
    }

    [Fact]
    public void A_seed_grows_picture_by_picture_and_is_back_once_its_plant_was_cleared()
    {
        Sow("seed-tomato");
        Assert.False(IsShown("seed-tomato"));
        Assert.True(Pot.isGrowing);
        Assert.Empty(Fruits);

        // The plant goes on growing after a restart.
        WaitSeconds(GROWING_SECONDS / 2);
        Restart();
        Assert.True(Pot.isGrowing);
        WaitSeconds(5);
        AssertBearsTomatoes();

        LeaveAndComeBack();
        ClearPot();
        Assert.False(Pot.hasBeenSetup);
        Assert.Empty(Fruits);

        // The seed comes back, and can be sown again.
        WaitUntil(() => IsShown("seed-tomato"), maxSeconds: 60);
        WaitSeconds(1);
        Sow("seed-tomato");
        Assert.True(Pot.isGrowing);
    }

    [Fact]
    public void Soil_takes_one_seed_at_a_time()
    {
        Sow("seed-tomato");
        Sow("seed-pumpkin");

        Assert.True(IsShown("seed-pumpkin")); // it was not used up
        Assert.Equal(Crop.Tomatoes.Fruit.Value, Pot.fruit);
    }

    [Fact]
    public void What_is_picked_grows_again_and_what_is_only_tapped_does_not()
    {
        Sow("seed-tomato");
        WaitSeconds(GROWING_SECONDS);
        Draggable picked = Fruits[0];
        Tap(Fruits[1]);
        Tap(Fruits[1]);
        Carry(picked, 300, 720);
        Assert.Equal(TOMATOES - 1, Fruits.Count);

        WaitSeconds(SECONDS_TO_NEW_FRUIT);
        Assert.Equal(TOMATOES, Fruits.Count);

        // While the child is away, picked fruits grow again at once. These can be picked like the others.
        Carry(Fruits[0], 200, 720);
        LeaveAndComeBack();
        Assert.Equal(TOMATOES, Fruits.Count);
        Draggable grownMeanwhile = Fruits[^1];
        Carry(grownMeanwhile, 250, 720);
        WaitSeconds(SECONDS_TO_NEW_FRUIT);
        Assert.Equal(TOMATOES, Fruits.Count);
    }

    [Fact]
    public void Nothing_grows_in_a_pot_that_was_cleared_too_early()
    {
        Sow("seed-tomato");
        Pot.animator.changeInterval = 1.5f;
        WaitUntil(() => Pot.animator.IsRunning); // the plant is half way to its next picture
        ClearPot();
        WaitSeconds(10); // longer than a plant needs to grow

        Assert.False(Pot.grown);
        Assert.False(Pot.isGrowing);
        Assert.Empty(Fruits);
        Assert.False(Pot.plantSpriteRenderer!.GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void What_is_shut_away_while_it_grows_waits_in_silence()
    {
        Sow("seed-tomato");
        Toy("Flower pot").GameObject.IsActiveSelf = false;
        WaitSeconds(1);
        AssertStaysSilent(Sounds.Farm.Sprout, seconds: 5);

        Toy("Flower pot").GameObject.IsActiveSelf = true;
        WaitSeconds(11); // longer than a plant needs to grow
        AssertBearsTomatoes();
    }

    [Fact]
    public void A_pot_that_was_thrown_away_comes_back_empty_and_can_be_sown_in()
    {
        Sow("seed-tomato");
        Carry(Toy("Flower pot"), 160, 600); // into the bin
        Assert.False(IsShown("Flower pot"));
        WaitUntil(() => IsShown("Flower pot") && IsShown("seed-tomato"), maxSeconds: 60);
        WaitSeconds(1);
        Assert.True(Pot.IsEnabled);
        Assert.False(Pot.hasBeenSetup);

        Sow("seed-tomato");
        Assert.True(Pot.isGrowing);
    }

    [Theory]
    [InlineData(1.5f, false)]
    [InlineData(3, true)]
    public void A_bag_is_held_over_soil_for_a_while(float seconds, bool grows)
    {
        Finger finger = Hold(Toy(BAG), Above(Pot));
        WaitSeconds(seconds);
        finger.MoveTo(_besidePot);
        WaitSeconds(3);
        finger.Up();

        Assert.Equal(grows, Pot.isGrowing);
        Assert.Equal(grows ? 1 : 0, Bag.usedCount);
    }

    [Fact]
    public void A_bag_leaves_alone_what_grows_already_and_comes_back_full()
    {
        SeedBag bag = Bag;
        SeedPlant pumpkins = All<SeedPlant>().First(soil => soil != Pot);
        Finger finger = Hold(bag.GetRequiredComponent<Draggable>(), Above(pumpkins));
        WaitSeconds(4);
        Assert.Equal(0, bag.usedCount);
        Assert.Equal(Crop.Pumpkins.Fruit.Value, pumpkins.fruit);

        // Uses up the bag, whose count starts again from 0 with the last plant.
        for (int use = 1; use <= bag.seedsCount; use++)
        {
            finger.MoveTo(Above(Pot));
            WaitUntil(() => bag.usedCount == use % bag.seedsCount, maxSeconds: 4);
            Pot.ResetPlant(); // clears the soil for the next plant
            finger.MoveTo(_besidePot).Rest(4);
        }
        Assert.False(bag.GameObject.IsActiveInHierarchy);
        WaitUntil(() => bag.GameObject.IsActiveInHierarchy, maxSeconds: 60);
        Assert.Equal(BAG, SpriteOf(bag));
    }

    [Fact]
    public void A_bag_that_pours_while_somebody_sows_there_spoils_nothing()
    {
        Finger finger = Hold(Toy(BAG), Above(Pot));
        WaitSeconds(0.5f);
        Sow("seed-tomato"); // by another finger
        WaitSeconds(3);
        finger.MoveTo(_besidePot).Up();

        Assert.Equal(Crop.Tomatoes.Fruit.Value, Pot.fruit);
        Assert.Equal(0, Bag.usedCount);
    }

    [Fact]
    public void A_bag_sows_one_free_spot_of_a_bed_after_another()
    {
        SeedPlant[] bed = [.. All<SeedPlant>().Where(soil => soil != Pot).OrderBy(soil => soil.Transform.X)];
        Finger finger = Hold(Toy(BAG), Above(bed[0]));
        foreach (SeedPlant spot in bed)
        {
            finger.MoveTo(Above(spot), frames: 10);
            WaitSeconds(3);
        }
        finger.Up();

        Assert.Equal([Crop.Pumpkins.Fruit, Crop.Lollipops.Fruit, Crop.Lollipops.Fruit], bed.Select(spot => spot.fruit));
    }

    /// <summary>Returns where to hold a bag so that it pours onto this soil.</summary>
    private static Vector2 Above(SeedPlant soil) => soil.Transform.PositionXY + new Vector2(0, 0.9f);

    private static void AssertBearsTomatoes()
    {
        Assert.True(Pot.grown);
        Assert.Equal(TOMATOES, Fruits.Count);
    }

    private void Sow(string seed) => Carry(Toy(seed), Pot.Transform.PositionXY);

    private void ClearPot()
    {
        Tap(Toy("Flower pot"));
        WaitSeconds(0.5f);
    }
}
