using Content;
using Content.Animals;
using Content.Household;

namespace Play;

public class BathTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddBath(340, 640);
        room.AddShower(1000, 640);
        room.Toy(Pictures.Bathroom.DuckClean, Stuff.Plastic, 620, 730).GetsDirty(Pictures.Bathroom.DuckDirty, isDirty: true);
        room.Take(Pigs.NewPig(), 760, 730);
        room.Toy(Buckets.Bucket, 880, 730);
    }

    [Theory]
    [InlineData("duck-clean", "duck-dirty", "Bath/Shelf")]
    [InlineData("Pig", "pig-mud", "Bath/Seat")]
    [InlineData("Pig", "pig-mud", "Shower/Shelf")]
    public void Mud_comes_off_in_the_bath_and_under_the_shower(string toy, string mud, string place)
    {
        Assert.True(IsShown(mud));
        Carry(Toy(toy), Part<Transform>(place).PositionXY + new Vector2(0, 0.5f));
        if (place.StartsWith("Shower")) Tap("shower-head");
        Pass(0.5f);
        Assert.False(IsShown(mud));
    }

    [Fact]
    public void A_bucket_scoops_water_out_of_the_bath_and_a_tap_tips_it_out()
    {
        const string WATER = "Bucket/wash-bucket-water";

        Assert.False(IsShown(WATER));
        Carry(Toy("Bucket"), Part<Transform>("Bath/Shelf").PositionXY + new Vector2(0, 0.5f));
        Assert.True(IsShown(WATER));
        Carry(Toy("Bucket"), 700, 740);
        Restart();
        Assert.True(IsShown(WATER));

        Tap(Toy("Bucket"));
        Assert.False(IsShown(WATER));
    }
}
