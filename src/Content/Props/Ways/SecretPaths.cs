using static Content.Pictures.Campsite;

namespace Content.Ways;

/// <summary>
/// A bush at the end of a place, which hides a path. A tap makes the bush vanish, and the child can then slide the view on along the path.
/// Only a sprig stays, and a tap on it brings the bush back. The path opens only at the campsite, whose name
/// <see cref="CorvelleSecondSecretPath"/> knows.
/// </summary>
public static class SecretPaths
{
    /// <param name="end">The x where the place ends while the bush is there.</param>
    /// <param name="pathEnd">The x where the place ends while the bush is gone.</param>
    public static void AddSecretPath(this Stage room, float x, float y, float end, float pathEnd)
    {
        Piece bush = room.AddFurniture("Secret bush", x, y);
        bush.Put(SecretBush); // must be added first, because the component below fades the picture that was added first
        bush.Put(SecretBush, -6, 0).Scaled(0.24f).MovedToBack(); // the sprig: a small bush, drawn behind the large one
        CorvelleSecondSecretPath path = bush.Add<CorvelleSecondSecretPath>();

        // Only the x of these two counts.
        path.withBushLimit = room.AddGroup("End at the bush", end, y).Transform;
        path.withoutBushLimit = room.AddGroup("End of the path", pathEnd, y).Transform;
        bush.TouchArea(0, -110, width: 260, height: 250).Tapped().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -120).Swings(degrees: 4);
    }
}
