using static Content.Pictures.Garden;

namespace Content.Animals;

/// <summary>Molehills. At a touch, the animal that dug it comes out and sneezes. It turns out to be a hedgehog.</summary>
public static class Molehills
{
    public static void AddMolehill(this Backdrop scenery, float x, float y)
    {
        Piece hill = scenery.AddGroup("Molehill", x, y).DrawnAsIfAtY(y);
        Piece digger = hill.AddGroup("Digger", 0, -14).Hidden();
        digger.Put(Icons.Hedgehog).ScaledToHeight(54);
        digger.CanBeTaken(); // a finger can take the hedgehog, as a toy
        hill.Put(Molehill);
        hill.Pressed().Sounds(Sounds.Playground.Dig).Puffs(Puff.Soil, 0, -20).ShowsBriefly(digger, Lodgers.SECONDS_TO_LOOK_OUT)
            .Hops(digger, height: 36)
            .After(seconds: 0.6f).Sounds(Sounds.Body.Sneeze);
    }
}
