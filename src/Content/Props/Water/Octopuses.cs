using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>
/// An octopus that juggles all the time. It can be fed. At a touch it looks happy, and sings the next note of a scale.
/// </summary>
public static class Octopuses
{
    private const string OCTOPUS = "Octopus"; // also the name by which the component below finds the body

    // Adds the component of the octopus to its body, at each visit. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _octopus = Fitting.AtEachVisit<CorvelleFirstOctopus>(OCTOPUS, (_, _) => { });

    public static void AddOctopus(this Stage room, float x, float y)
    {
        Piece octopus = room.AddFurniture(OCTOPUS, x, y, shadowRadius: 130);
        Piece arms = octopus.Put(OctopusArms1).IgnoredByFingers();
        octopus.Always().Animates(arms, secondsEach: 0.14f, OctopusArms1, OctopusArms2, OctopusArms3, OctopusArms4);
        Piece body = octopus.AddGroup("Body").FindableAs(OCTOPUS).Layers(OctopusBody);
        Moment touched = body.Eats().Pressed();
        touched.Wobbles().ShowsBriefly(body.Put(OctopusBodyHappy), seconds: 2).Puffs(Puff.Notes, 0, -230)
            .PlaysNextSound(Sounds.Fairy.First, Sounds.Fairy.Second, Sounds.Fairy.Third, Sounds.Fairy.Fourth, Sounds.Fairy.Fifth);
    }
}
