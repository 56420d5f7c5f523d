using Content;
using Content.Animals;
using Content.Household;
using Framework.Extensions;

namespace Play;

public class BathTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddBath(340, 640);
        room.AddShower(1000, 640);
        room.AddToy(Pictures.Bathroom.DuckClean, Stuff.Plastic, 620, 730).GetsDirty(Pictures.Bathroom.DuckDirty, isDirty: true);
        room.AddToy(Pigs.NewPig(), 760, 730);
        room.AddToy(Buckets.Bucket, 880, 730);
        room.AddPerson(Cast.Hattie with { Wears = [] }, 1240, 730);
        room.AddToy(Sponges.Sponge, 100, 740);
        room.AddToy(Towels.Blue, 200, 740);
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
        WaitSeconds(0.5f);
        Assert.False(IsShown(mud));
    }

    [Theory, InlineData("Hattie", "Bath/Seat"), InlineData("Sponge", "Hattie/Torso Socket")]
    public void Make_up_comes_off_in_the_bath_and_under_a_sponge_that_is_let_go_on_a_tummy(string carried, string place)
    {
        CharacterFace face = Person("Hattie").FindOwn<CharacterFace>()!;
        Color own = face.visualData.mouthOuter!.GetUnlitColor();
        face.SetMouthColor(Color.Hex(0x2040ff));
        Assert.NotEqual(own, face.visualData.mouthOuter!.GetUnlitColor());

        Carry(Toy(carried), Part<Socket>(place));

        Assert.Equal(own, face.visualData.mouthOuter!.GetUnlitColor());
    }

    [Fact]
    public void A_towel_rubs_the_tummy_that_it_is_held_at()
    {
        Draggable towel = Part<Draggable>(Pictures.Bathroom.TowelFoldedSea.Value.Name);
        Hold(towel, Person("Hattie").socketData.outfit!.Transform.PositionXY).Rest(12);
        Assert.Equal(35, MathF.Abs(TiltOf(towel.Transform.GetChild(0))), tolerance: 1f);
    }

    [Fact]
    public void Mud_comes_off_in_a_bucket_that_is_full()
    {
        Carry(Toy("Bucket"), Part<Transform>("Bath/Shelf").PositionXY + new Vector2(0, 0.5f));
        Carry(Toy("Bucket"), 700, 740);
        Carry(Toy("duck-clean"), Part<Socket>("Bucket/Picture/Inside"));
        Assert.False(IsShown("duck-dirty"));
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
