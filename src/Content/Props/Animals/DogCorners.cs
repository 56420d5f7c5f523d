using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>
/// Corners where a dog does its business. Once a day, <see cref="PoopGenerator"/> puts a new dropping there, for a child to carry into the
/// bin.
/// </summary>
public static class DogCorners
{
    private static readonly Asset<SocketTag> _spot = SocketTagValues.DefineTag("DROPPING_PLACE");
    private static readonly Asset<GameObject> _large = NewDropping("Dropping", Dropping1);
    private static readonly Asset<GameObject> _small = NewDropping("Small dropping", Dropping2);

    /// <param name="spots">The points at which a dropping may lie. Each time, a random one is chosen.</param>
    public static void AddDogCorner(this Stage room, params (float X, float Y)[] spots)
    {
        PoopGenerator corner = room.AddGroup("Dog corner").Add<PoopGenerator>();
        corner.gameObjectToSpawn = [_large.Value, _small.Value];
        corner.transformToSpawnArray = [.. spots.Select(spot => room.AddDroppingPlace(spot.X, spot.Y))];
    }

    private static Transform AddDroppingPlace(this Stage room, float x, float y)
    {
        Piece ground = room.AddGroup("Place", x, y).DrawnAsIfAtY(y); // behind people who stand nearer
        return ground.AddSpot(0, 0, _spot).Transform;
    }

    /// <summary>Makes the template of a dropping, which is soft, and funny when it is touched.</summary>
    private static Asset<GameObject> NewDropping(string name, Picture picture) => Toy.Template(name, () =>
    {
        Toy dropping = Toy.FromPicture(picture, Stuff.Plush).SoundsWhenTapped(Sounds.Magic.Oops, Sounds.Body.Hiccup);
        return dropping.FitsInto(_spot).NeverComesBack();
    });
}
