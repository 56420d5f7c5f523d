using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>The furnishings of a castle garden: rose bushes that hand out roses, bushes cut into shape, and a bench.</summary>
public static class Topiary
{
    private static readonly Asset<GameObject> _redRose = RoseTemplate("Red rose", RoseRed);
    private static readonly Asset<GameObject> _pinkRose = RoseTemplate("Pink rose", RosePink);
    private static readonly Asset<GameObject> _whiteRose = RoseTemplate("White rose", RoseWhite);

    public static void AddRedRoses(this Stage room, float x, float y) => room.AddRoses(RoseBushRed, _redRose, x, y);

    public static void AddPinkRoses(this Stage room, float x, float y) => room.AddRoses(RoseBushPink, _pinkRose, x, y);

    public static void AddWhiteRoses(this Stage room, float x, float y) => room.AddRoses(RoseBushWhite, _whiteRose, x, y);

    public static Toy NewRose(Picture rose) => Toy.FromPicture(rose, Stuff.Plant).HangsOnHooks();

    /// <summary>Adds a bush in a pot, which sways at a touch.</summary>
    /// <param name="puff">What flies up from the bush at a touch.</param>
    public static void AddPottedBush(this Stage room, Picture bush, float x, float y, Puff puff) =>
        room.AddFurniture(bush.Value.Name, x, y, shadowRadius: 40).Layers(bush)
            .Pressed().Swings(degrees: 8).Sounds(Sounds.Tap.Rustle).Puffs(puff, 0, -190);

    /// <summary>Adds an arch of roses to walk through. Each of its sides hands out roses.</summary>
    public static void AddRoseArch(this Stage room, float x, float y)
    {
        Piece arch = room.AddFurniture("Rose arch", x, y).CastsShadow(radiusX: 110, radiusY: 7);
        arch.Put(RoseArch);
        arch.AddSideOfArch(-104);
        arch.AddSideOfArch(104);
    }

    /// <returns>The two seats of the bench.</returns>
    public static Holder[] AddGardenBench(this Stage room, float x, float y)
    {
        const float SEAT_Y = -84; // pixels from the bench's foot

        Piece bench = room.AddFurniture("Garden bench", x, y, shadowRadius: 120).Layers(GardenBenchBack)
            .AddSnowOnEdge(left: -106, right: 106, y: -150)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        bench.AddShelf(left: -96, right: 96, SEAT_Y);
        Holder[] seats = [bench.AddSeat(-68, SEAT_Y, width: 130), bench.AddSeat(68, SEAT_Y, width: 130)];
        bench.Put(GardenBenchFront);
        return seats;
    }

    private static void AddRoses(this Stage room, Picture bush, Asset<GameObject> rose, float x, float y) =>
        room.AddFurniture(bush.Value.Name, x, y, shadowRadius: 70).Layers(bush).Dispenses(rose).Wobbles().Sounds(Sounds.Tap.Rustle);

    private static void AddSideOfArch(this Piece arch, float x) =>
        arch.AddGroup("Roses", x, -130).TouchArea(0, 0, width: 68, height: 250).Dispenses(_redRose, _pinkRose, _whiteRose)
            .Wobbles(arch).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Hearts, 0, -60);

    private static Asset<GameObject> RoseTemplate(string name, Picture rose) => Toy.Template(name, () => NewRose(rose));
}
