using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Tells whether banisters, bushes, signposts and other scenery would hide somebody's face. A finger reaches through most of these, but
/// nobody sees who is behind them.
/// </summary>
internal sealed class Foreground(Draggable thing)
{
    private static readonly float[] _sharesOfFace = [0.2f, 0.5f, 0.8f]; // a post may be before an ear only, which hides no face

    private List<SpriteRenderer> Pictures => field ??= Scenes.FindComponents<SpriteRenderer>();

    /// <summary>Whether scenery would hide the face if its owner stood at <paramref name="x"/> on that ground. Toys have no face.</summary>
    public bool HidesFace(float x, PlacementCollider ground)
    {
        if (thing.GetComponent<CharacterController>()?.Face is not { } face) return false;
        face.Center += new Vector3(x - thing.Transform.X, ground.Top - thing.GetLowestPoint, 0);
        Vector2[] spots = FindSpotsOn(face);
        return Pictures.Exists(picture =>
            picture.Bounds.Overlaps(face) && IsScenery(picture) && picture.IsDrawnOver(ground) && Array.Exists(spots, picture.IsOpaqueAt));
    }

    private static Vector2[] FindSpotsOn(Bounds face) =>
    [
        .. from x in _sharesOfFace
           from y in _sharesOfFace
           select face.Min.XY() + face.Size.XY() * new Vector2(x, y),
    ];

    /// <summary>Whether a picture stays where it is, and is not just a beam of light or a glint on glass.</summary>
    private static bool IsScenery(Component picture)
    {
        if (picture.GameObject.Layer == LayerTable.IGNORE_BOUNDS) return false;
        if (picture.GetComponentAbove<Draggable>() is not null) return false;
        bool isLeaving = picture.GetComponentAbove<IStopsInStreet>() is { StopX: null };
        return !isLeaving;
    }
}
