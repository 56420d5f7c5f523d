using Content;
using Content.Animals;
using Content.Castle;

namespace Play;

public class BrushingTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Horses.NewHorse(), 150, 730);
        room.AddToy(CastleHorses.NewHorse("Dark horse", Color.White, Color.White), 400, 730);
        room.AddUnicorn(650, 730);
        room.AddToy(Pigs.NewPig(), 850, 730);
        room.AddToy(Sheep.NewSheep(), 1050, 730);
        room.AddToy(Hens.White, 1200, 730);
        room.AddToy(Content.Toy.FromPicture(Pictures.Stable.HorseBrush, Stuff.Wood).Wipes().Tickles(), 1300, 740);
    }

    [Theory, InlineData("Horse"), InlineData("Dark horse"), InlineData("Unicorn")]
    [InlineData("Pig"), InlineData("Sheep"), InlineData("Hen")]
    public void An_animal_that_is_brushed_is_glad(string animal)
    {
        Transform coat = Part<Transform>(animal);
        Hold(Toy("horse-brush"), coat.PositionXY + new Vector2(0, 0.5f));
        WaitSeconds(0.3f);
        Assert.Contains(coat.GetComponentsBelow<ParticleSystem>(), hearts => hearts.ParticleCount > 0);
    }
}
