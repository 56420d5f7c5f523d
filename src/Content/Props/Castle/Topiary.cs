using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>Bushes that a gardener looks after: some give roses, some are cut into shape. And a bench to look at them.</summary>
public static class Topiary
{
    private static readonly Asset<GameObject> _red = Cut("Red rose", RoseRed);
    private static readonly Asset<GameObject> _pink = Cut("Pink rose", RosePink);
    private static readonly Asset<GameObject> _white = Cut("White rose", RoseWhite);

    public static void AddRedRoses(this Stage room, float x, float y) => room.AddRoses(RoseBushRed, _red, x, y);

    public static void AddPinkRoses(this Stage room, float x, float y) => room.AddRoses(RoseBushPink, _pink, x, y);

    public static void AddWhiteRoses(this Stage room, float x, float y) => room.AddRoses(RoseBushWhite, _white, x, y);

    public static Toy NewRose(Picture rose) => Toy.Loose(rose, Stuff.Plant).Hangs();

    /// <summary>Adds a bush in a pot, which bows at a touch.</summary>
    public static void AddPottedBush(this Stage room, Picture bush, float x, float y, Puff puff) =>
        room.Stand(bush.Value.Name, x, y, shadow: 40).Layers(bush).Pressed().Swings(degrees: 8).Sounds(Sounds.Tap.Rustle)
            .Puffs(puff, 0, -190);

    public static void AddRoseArch(this Stage room, float x, float y)
    {
        Piece arch = room.Stand("Rose arch", x, y).Shadow(110, 7);
        arch.Put(RoseArch);
        foreach (float side in new float[] { -104, 104 })
            arch.Thing("Roses", side, -130).TouchArea(0, 0, 68, 250).Dispenses(_red, _pink, _white).Wobbles(arch)
                .Sounds(Sounds.Tap.Rustle).Puffs(Puff.Hearts, 0, -60);
    }

    /// <returns>Its two seats.</returns>
    public static Holder[] AddGardenBench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Garden bench", x, y, shadow: 120).Layers(GardenBenchBack).SnowCap(-106, 106, -150)
            .Answers(Sounds.Tap.Wood);
        bench.Shelf(-96, 96, -84);
        Holder[] seats = [bench.Seat(-68, -84, width: 130), bench.Seat(68, -84, width: 130)];
        bench.Put(GardenBenchFront);
        return seats;
    }

    private static void AddRoses(this Stage room, Picture bush, Asset<GameObject> rose, float x, float y) =>
        room.Stand(bush.Value.Name, x, y, shadow: 70).Layers(bush).Dispenses(rose).Wobbles().Sounds(Sounds.Tap.Rustle);

    private static Asset<GameObject> Cut(string name, Picture rose) => Toy.Template(name, () => NewRose(rose));
}
