using Content;
using Content.Plants;
using Framework.Extensions;

namespace Play;

public class SeedPlantTests() : PropTest(FurnishRoom)
{
    private static SeedPlant Pot => Part<SeedPlant>("Flower pot/Earth");

    private static List<Draggable> Fruits => Pot.Transform.GetChild(0).GetComponentsBelow<Draggable>();

    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Soils.Pot, 400, 700);
        room.AddToy(Crop.Tomatoes.NewSeed(), 600, 720);
        room.AddToy(Crop.Pumpkins.NewSeed(), 700, 720);
        room.AddToy(Crop.Lollipops.NewSeedBag(), 850, 720);
        room.AddVegetableBed(1050, 640, Crop.Pumpkins, null, null);
        room.AddFurniture("Bin", 160, 720).AddBin(0, -60, 100);
    }

    [Fact]
    public void A_seed_grows_picture_by_picture_and_is_back_once_its_plant_was_cleared()
    {
        Sow("seed-tomato");
        Assert.False(IsShown("seed-tomato"));
        Assert.Equal((true, 0), (Pot.isGrowing, Fruits.Count));

        WaitSeconds(4.5f);
        Restart();
        Assert.True(Pot.isGrowing);
        WaitSeconds(5);
        Assert.Equal((true, 4), (Pot.grown, Fruits.Count));

        LeaveAndComeBack();
        ClearPot();
        Assert.Equal((false, 0), (Pot.hasBeenSetup, Fruits.Count));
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

        Assert.True(IsShown("seed-pumpkin"));
        Assert.Equal(Crop.Tomatoes.Fruit.Value, Pot.fruit);
    }

    [Fact]
    public void What_is_picked_grows_again_and_what_is_only_tapped_does_not()
    {
        Sow("seed-tomato");
        WaitSeconds(9);
        Draggable picked = Fruits[0];
        Tap(Fruits[1]);
        Tap(Fruits[1]);
        Carry(picked, 300, 720);
        Assert.Equal(3, Fruits.Count);

        WaitSeconds(11);
        Assert.Equal(4, Fruits.Count);
        Carry(Fruits[0], 200, 720);
        LeaveAndComeBack();
        Assert.Equal(4, Fruits.Count);
        Carry(Fruits[^1], 250, 720);
        WaitSeconds(11);
        Assert.Equal(4, Fruits.Count);
    }

    [Fact]
    public void Nothing_grows_in_a_pot_that_was_cleared_too_early()
    {
        Sow("seed-tomato");
        Pot.animator.changeInterval = 1.5f;
        WaitUntil(() => Pot.animator.IsRunning); // it is half way to its next picture
        ClearPot();
        WaitSeconds(10);

        Assert.Equal((false, false, 0), (Pot.grown, Pot.isGrowing, Fruits.Count));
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
        WaitSeconds(11);
        Assert.Equal((true, 4), (Pot.grown, Fruits.Count));
    }

    [Fact]
    public void A_pot_that_was_thrown_away_comes_back_empty_and_can_be_sown_in()
    {
        Sow("seed-tomato");
        Carry(Toy("Flower pot"), 160, 600);
        Assert.False(IsShown("Flower pot"));
        WaitUntil(() => IsShown("Flower pot") && IsShown("seed-tomato"), maxSeconds: 60);
        WaitSeconds(1);
        Assert.Equal((true, false), (Pot.IsEnabled, Pot.hasBeenSetup));

        Sow("seed-tomato");
        Assert.True(Pot.isGrowing);
    }

    [Theory]
    [InlineData(1.5f, false)]
    [InlineData(3, true)]
    public void A_bag_is_held_over_soil_for_a_while(float seconds, bool grows)
    {
        Finger finger = Hold(Toy("seed-bag-lollipop-full"), Pot.Transform.PositionXY + new Vector2(0, 0.9f));
        WaitSeconds(seconds);
        finger.MoveTo(new Vector2(2, 1));
        WaitSeconds(3);
        finger.Up();

        Assert.Equal((grows, grows ? 1 : 0), (Pot.isGrowing, Part<SeedBag>("seed-bag-lollipop-full").usedCount));
    }

    [Fact]
    public void A_bag_leaves_alone_what_grows_already_and_comes_back_full()
    {
        SeedBag bag = Part<SeedBag>("seed-bag-lollipop-full");
        SeedPlant[] bed = [.. All<SeedPlant>().Where(soil => soil != Pot)];
        Finger finger = Hold(bag.GetRequiredComponent<Draggable>(), bed[0].Transform.PositionXY + new Vector2(0, 0.9f));
        WaitSeconds(4);
        Assert.Equal((0, Crop.Pumpkins.Fruit.Value), (bag.usedCount, bed[0].fruit));

        for (int use = 1; use <= bag.seedsCount; use++)
        {
            finger.MoveTo(Pot.Transform.PositionXY + new Vector2(0, 0.9f));
            WaitUntil(() => bag.usedCount == use % bag.seedsCount, maxSeconds: 4);
            Pot.ResetPlant();
            finger.MoveTo(new Vector2(2, 1)).Rest(4);
        }
        Assert.False(bag.GameObject.IsActiveInHierarchy);
        WaitUntil(() => bag.GameObject.IsActiveInHierarchy, maxSeconds: 60);
        Assert.Equal("seed-bag-lollipop-full", SpriteOf(bag));
    }

    [Fact]
    public void A_bag_that_pours_while_somebody_sows_there_spoils_nothing()
    {
        Finger finger = Hold(Toy("seed-bag-lollipop-full"), Pot.Transform.PositionXY + new Vector2(0, 0.9f));
        WaitSeconds(0.5f);
        Sow("seed-tomato");
        WaitSeconds(3);
        finger.MoveTo(new Vector2(2, 1)).Up();

        Assert.Equal((Crop.Tomatoes.Fruit.Value, 0), (Pot.fruit, Part<SeedBag>("seed-bag-lollipop-full").usedCount));
    }

    [Fact]
    public void A_bag_sows_one_free_spot_of_a_bed_after_another()
    {
        SeedPlant[] bed = [.. All<SeedPlant>().Where(soil => soil != Pot).OrderBy(soil => soil.Transform.X)];
        Finger finger = Hold(Toy("seed-bag-lollipop-full"), bed[0].Transform.PositionXY + new Vector2(0, 0.9f));
        foreach (SeedPlant spot in bed)
        {
            finger.MoveTo(spot.Transform.PositionXY + new Vector2(0, 0.9f), frames: 10);
            WaitSeconds(3);
        }
        finger.Up();

        Assert.Equal([Crop.Pumpkins.Fruit, Crop.Lollipops.Fruit, Crop.Lollipops.Fruit], bed.Select(spot => spot.fruit));
    }

    private void Sow(string seed) => Carry(Toy(seed), Pot.Transform.PositionXY);

    private void ClearPot()
    {
        Tap(Toy("Flower pot"));
        WaitSeconds(0.5f);
    }
}
