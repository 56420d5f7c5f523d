using static Content.Pictures.Bedroom;

namespace Content.Lights;

/// <summary>Toys that light up at nightfall, wherever they have been carried to, and at a tap.</summary>
public static class NightLights
{
    public static readonly ToyKind PaperLantern = new(Icons.RedPaperLantern, Stuff.Paper, 70, Sounds.Switch.Lamp)
    {
        Powers = toy =>
        {
            Piece lit = toy.Look.Thing("Lit").Glowing().IgnoredByFingers();
            lit.Put(Icons.RedPaperLantern).Scaled(toy.Scale).OfLight(0.5f);
            lit.Light(0, -36, size: 0.45f);
            toy.Hangs().Shines(lit);
        },
    };

    public static void AddNightLight(this ToyHolder holder, float x)
    {
        Toy rabbit = holder.Toy(NightLightOff, Stuff.Plastic, x).Named("Night light").Says(Sounds.Switch.Lamp);
        Piece lit = rabbit.Look.Thing("Lit").Glowing().Layers(NightLightOn);
        lit.Light(0, -36, size: 0.45f);
        rabbit.Shines(lit);
    }

    /// <summary>This toy looks like that while it is lit.</summary>
    public static Switch ShinesAs(this Toy toy, Picture lit) =>
        toy.Shines(toy.Look.Thing("Lit").Glowing().IgnoredByFingers().Layers(lit).Brightens(2.5f));

    private static Switch Shines(this Toy toy, Piece light)
    {
        Switch shining = toy.Root.Switch().Shows(light);
        toy.Tapped.Flips(shining);
        toy.Root.AtNight().Drives(shining);
        return shining;
    }
}
