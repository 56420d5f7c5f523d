using static Content.Pictures.Garden;

namespace Content.Animals;

/// <summary>A molehill: a knock on it brings up who dug it.</summary>
public static class Molehills
{
    public static void AddMolehill(this Backdrop scenery, float x, float y)
    {
        Piece hill = scenery.Thing("Molehill", x, y).AtDepth(y);
        Piece digger = hill.Thing("Digger", 0, -14).Hidden();
        digger.Put(Icons.Hedgehog).High(54);
        digger.Stowaway();
        hill.Put(Molehill);
        hill.Pressed().Sounds(Sounds.Playground.Dig).Puffs(Puff.Soil, 0, -20).Flashes(digger, Lodgers.LOOKS_FOR).Hops(digger, height: 36)
            .After(0.6f).Sounds(Sounds.Body.Sneeze);
    }
}
