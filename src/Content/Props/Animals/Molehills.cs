using static Content.Pictures.Garden;

namespace Content.Animals;

/// <summary>Molehills. When one is touched, a hedgehog looks out of it and sneezes.</summary>
public static class Molehills
{
    public static void AddMolehill(this Backdrop scenery, float x, float y)
    {
        Piece hill = scenery.AddGroup("Molehill", x, y).DrawnAsIfAtY(y);
        Piece digger = hill.AddGroup("Digger", 0, -14).Hidden();
        digger.Put(Icons.Hedgehog).ScaledToHeight(54);
        digger.CanBeTaken();
        hill.Put(Molehill);

        Moment looksOut = hill.Pressed().Sounds(Sounds.Playground.Dig).Puffs(Puff.Soil, 0, -20)
            .ShowsBriefly(digger, Lodgers.SECONDS_TO_LOOK_OUT).Hops(digger, height: 36);
        looksOut.After(seconds: 0.6f).Sounds(Sounds.Body.Sneeze); // after the hop
    }
}
