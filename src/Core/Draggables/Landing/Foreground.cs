using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells whether banisters, bushes, signposts and other scenery would hide a newcomer's face. A finger reaches through most of these, but
/// nobody sees who is behind them. Make a new one for each newcomer: it looks for pictures only once.
/// </summary>
internal sealed class Foreground(Draggable thing)
{
    private static readonly float[] _sharesOfFace = [0.2f, 0.5f, 0.8f]; // a post in front of an ear alone hides no face

    private List<SpriteRenderer> Pictures => field ??= Scenes.FindComponents<SpriteRenderer>();

    /// <summary>Whether scenery would hide the newcomer's face at <paramref name="x"/> on a surface. Toys have no face.</summary>
    public bool HidesFace(float x, PlacementCollider ground)
    {
        if (thing.GetComponent<CharacterController>()?.Face is not { } face) return false;
        Bounds faceThere = face;
        faceThere.Center += new Vector3(x - thing.Transform.X, ground.Top - thing.FootY, 0);
        Vector2[] spots = FindSpotsOn(faceThere);
        return Pictures.Exists(Hides);

        bool Hides(SpriteRenderer picture)
        {
            if (!picture.Bounds.Overlaps(faceThere) || !IsScenery(picture)) return false;
            return picture.IsDrawnOver(ground) && Array.Exists(spots, picture.IsOpaqueAt);
        }
    }

    private static Vector2[] FindSpotsOn(Bounds face) =>
    [
        .. from x in _sharesOfFace
           from y in _sharesOfFace
           select face.Min.XY() + face.Size.XY() * new Vector2(x, y),
    ];

    /// <summary>Whether a picture stays where it is, and so hides what comes to stand behind it.</summary>
    private static bool IsScenery(Component picture)
    {
        bool isLight = picture.GameObject.Layer == LayerTable.IGNORE_BOUNDS; // a beam, or a glint on glass
        if (isLight) return false;
        if (picture.GetComponentAbove<Draggable>() is not null) return false;
        bool isVehicleLeaving = picture.GetComponentAbove<IStopsInStreet>() is { StopX: null };
        return !isVehicleLeaving;
    }
}
