using Content.Animals;
using Content.Castle;
using static Content.Pictures.Stable;

namespace Content;

/// <summary>The horses with their stalls, their wash and all that belongs to them.</summary>
internal static class StableHorses
{
    private static readonly Asset<GameObject> _hay = Toy.FoodTemplate("Castle hay", Pictures.Farm.HayBunch, high: 60);

    public static void AddHorses(this Stage room)
    {
        room.AddCarrotStall("Pony's stall", 850, 600)
            .Take(CastleHorses.NewPony("Pony", Color.Hex(0xffe0b8), Color.Hex(0xd98a55)).Pony);
        room.AddHorseStall("Horse's stall", 1170, 600, StallSignStar)
            .Take(CastleHorses.NewHorse("Brown horse", Color.Hex(0xc99a7c), Color.Hex(0x6b4a55)).Horse);

        room.AddHorseWash(1560, 636).Take(CastleHorses.NewHorse("White horse", Color.White, Color.Hex(0x9fd0f5)).Horse);
        room.Take(CastleHorses.NewShampoo(), 1660, 738);

        room.Rug(ShowCarpet, 1980, 660);
        room.AddUnicorn(1966, 658);
        room.AddPaintButton(2190, 704);

        room.Person(StablePeople.Tarquin, 1815, 740);
        room.Person(StablePeople.Gwendolyn, 1010, 736).Holds(HorseBrush, Stuff.Wood);
        room.Person(StablePeople.Hamish, 712, 738).Holds(HorseStalls.NewCarrot(high: 56));
    }

    public static void AddTack(this Stage room)
    {
        foreach (float x in (float[])[690, 1010]) room.AddStableLantern(x);
        foreach (float x in (float[])[780, 850, 920, 1136, 1206])
            room.Ornament(Pictures.Fairground.Rosette, x, 130).Pressed().Swings().Sounds(Sounds.Gift.Collect).Puffs(Puff.Sparkles);

        Piece loft = room.Thing("Hay loft", 1560, 190).UnderRoof();
        loft.Put(HayLoft);
        loft.Thing("Hay", -60, -50).TouchArea(0, 0, 260, 90).Dispenses(_hay).Sounds(Sounds.Tap.Rustle);
        Surface edge = loft.Shelf(-230, 230, -10);
        edge.Toy(Icons.Owl, Stuff.Plush, 140, high: 70).Says(Sounds.Animal.Owl).Tapped.Hops(height: 20);
        edge.Take(Hens.NewHen(), -170);

        Piece rack = room.Thing("Saddle rack", 1980, 210).Layers(SaddleRack).UnderRoof();
        rack.Hook(-74, 20).Toy(Horseshoe, Stuff.Metal).Hangs();
        rack.Hook(10, 20).Take(HorseFigure.NewHeaddress(HorseBow));
        rack.Hook(94, 20).Take(Horses.NewSaddle(SaddleBlue));
        room.AddSaddleStand(120, 688);
    }
}
