using static Content.Pictures.Bedroom;

namespace Content.Lights;

/// <summary>
/// Toys that shine. They go on at nightfall, wherever they have been carried to, and off at daybreak. A tap switches them, too.
/// </summary>
public static class NightLights
{
    /// <summary>A red paper lantern, which can hang from a hook.</summary>
    public static readonly ToyKind PaperLantern = new(Icons.RedPaperLantern, Stuff.Paper, Height: 70, Sounds.Switch.Lamp)
    {
        SetUp = toy =>
        {
            Piece lit = toy.Look.AddGroup("Lit").Glowing().IgnoredByFingers();
            lit.Put(Icons.RedPaperLantern).Scaled(toy.Scale).MadeOfLight(strength: 0.5f);
            lit.AddLight(0, -36, size: 0.45f);
            toy.HangsOnHooks().Shines(lit);
        },
    };

    /// <summary>Adds a night light in the shape of a rabbit.</summary>
    public static void AddNightLight(this ToyHolder holder, float x)
    {
        Toy rabbit = holder.AddToy(NightLightOff, Stuff.Plastic, x).Named("Night light").SoundsWhenTapped(Sounds.Switch.Lamp);
        Piece lit = rabbit.Look.AddGroup("Lit").Glowing().Layers(NightLightOn);
        lit.AddLight(0, -36, size: 0.45f);
        rabbit.Shines(lit);
    }

    /// <summary>Makes a toy shine at night, and after a tap.</summary>
    /// <param name="lit">The picture of the toy while it shines.</param>
    /// <returns>A switch that is on while the toy shines.</returns>
    public static Switch ShinesAs(this Toy toy, Picture lit) =>
        toy.Shines(toy.Look.AddGroup("Lit").Glowing().IgnoredByFingers().Layers(lit).LightsSurroundings(reachInUnits: 2.5f));

    /// <param name="light">The part of the toy that is shown only while it shines.</param>
    private static Switch Shines(this Toy toy, Piece light)
    {
        Switch shining = toy.Root.AddSwitch().Shows(light);
        toy.Tapped.Flips(shining);
        toy.Root.AtNight().AlsoSwitches(shining);
        return shining;
    }
}
