using static Content.Pictures.Campsite;

namespace Content.Ways;

/// <summary>
/// A bush at the end of a place. At a touch it is gone but for a sprig, and the view goes on along a path; another brings it back.
/// </summary>
public static class SecretPaths
{
    /// <param name="end">Where the place ends behind the bush.</param>
    /// <param name="pathEnd">Where it ends without it.</param>
    public static void AddSecretPath(this Stage room, float x, float y, float end, float pathEnd)
    {
        Piece bush = room.Stand("Secret bush", x, y);
        bush.Put(SecretBush); // the first picture is the one that fades
        bush.Put(SecretBush, -6, 0).Scaled(0.24f).Hindmost();
        CorvelleSecondSecretPath path = bush.Add<CorvelleSecondSecretPath>();
        path.withBushLimit = room.Thing("End at the bush", end, y).Transform;
        path.withoutBushLimit = room.Thing("End of the path", pathEnd, y).Transform;
        bush.TouchArea(0, -110, 260, 250).Tapped().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -120).Swings(degrees: 4);
    }
}
