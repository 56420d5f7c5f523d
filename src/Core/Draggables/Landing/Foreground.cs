using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// What is painted before somebody who stands in some place, as banisters, bushes and signposts are. A finger reaches through most of
/// that, but nobody sees who is behind it.
/// </summary>
internal sealed class Foreground(Draggable thing)
{
    private static readonly float[] _across = [0.2f, 0.5f, 0.8f]; // a post may be before an ear

    private List<SpriteRenderer> Pictures => field ??= Scenes.FindComponents<SpriteRenderer>();

    /// <summary>Whether it would be before their eyes or mouth, if they stood on that ground in that column. Toys have none.</summary>
    public bool HidesFace(float x, PlacementCollider ground)
    {
        if (thing.GetComponent<CharacterController>()?.WholeFace is not { } face) return false;
        face.Center += new Vector3(x - thing.Transform.X, ground.Top - thing.GetLowestPoint, 0);
        Vector2[] spots = [.. from right in _across from up in _across select face.Min.XY() + face.Size.XY() * new Vector2(right, up)];
        return Pictures.Exists(picture =>
            picture.Bounds.Overlaps(face) && Stays(picture) && picture.IsOver(ground) && Array.Exists(spots, picture.IsOpaqueAt));
    }

    // Toys are moved, what leaves is soon away, and a beam or a glint on glass hides nothing.
    private static bool Stays(Component picture) =>
        picture.GameObject.Layer != LayerTable.IGNORE_BOUNDS &&
        picture.GetComponentAbove<Draggable>() is null && picture.GetComponentAbove<IStopsInStreet>() is not { StopsAt: null };
}
