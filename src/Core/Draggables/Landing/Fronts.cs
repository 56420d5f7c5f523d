namespace Framework.Core;

/// <summary>
/// Finds what holds things behind the front of furniture: that of a pot, a bath or a trough hides the inside that a finger on it means.
/// </summary>
internal static class Fronts
{
    /// <returns>Boards and the zones of places, the lowest first.</returns>
    public static Component[] FindInsides(Vector2 finger)
    {
        using var above = new Scratch<Hit2D>();
        Physics2D.CastRay(finger, Vector2.UnitY, above.List);
        return
        [
            .. from hit in above.List
               let inside = (Component?)hit.Collider.GetComponent<Zone>() ?? hit.Collider.GetComponent<PlacementCollider>()
               where inside is not null && inside.GetComponentAbove<Draggable>() is null && HasFrontAt(inside, finger)
               select inside,
        ];
    }

    // The same picture hides its bottom and is under the finger.
    private static bool HasFrontAt(Component inside, Vector2 finger) => OutOfReach.FindPicturesAt(finger, inside)
        .Any(picture => picture.IsOpaqueAt(finger with { Y = inside.Transform.Y }) && picture.IsOver(inside));
}
