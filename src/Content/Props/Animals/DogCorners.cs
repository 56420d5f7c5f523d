using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Where the dog goes. Once a day something lies there that belongs into the bin.</summary>
public static class DogCorners
{
    private static readonly Asset<SocketTag> _place = SocketTagValues.DefineTag("DROPPING_PLACE");
    private static readonly Asset<GameObject> _large = Define("Dropping", Dropping1);
    private static readonly Asset<GameObject> _small = Define("Small dropping", Dropping2);

    /// <param name="spots">Where it may lie.</param>
    public static void AddDogCorner(this Stage room, params (float X, float Y)[] spots)
    {
        PoopGenerator habit = room.Thing("Dog corner").Add<PoopGenerator>();
        habit.gameObjectToSpawn = [_large.Value, _small.Value];
        habit.transformToSpawnArray =
            [.. spots.Select(spot => room.Thing("Place", spot.X, spot.Y).AtDepth(spot.Y).Spot(0, 0, _place).Transform)];
    }

    private static Asset<GameObject> Define(string name, Picture picture) => Toy.Template(name, () =>
        Toy.Loose(picture, Stuff.Plush).Says(Sounds.Magic.Oops, Sounds.Body.Hiccup).Tagged(_place).MadeOnce());
}
