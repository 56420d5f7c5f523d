using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// Nobody is put where they would hide somebody else, unless by a finger. They step aside: at most a head wide, onto the same
/// floor, within what the room shows. Where there is no such place, they stay.
/// </summary>
internal static class SteppingAside
{
    /// <summary>Out of the way of something large, with a hop to the floor that is just below that height.</summary>
    /// <param name="from">Where that will stand. Whom it would hide there goes to its nearer end.</param>
    public static void StepBack(this CharacterController person, float y, (float Left, float Right) from)
    {
        if (person.GetComponent<Draggable>() is not { } body) return;
        body.Transform.Y += y - body.GetLowestPoint;
        float x = body.Transform.X, half = body.draggableCollider.Bounds.Extents.X;
        float beside = x < (from.Left + from.Right) / 2 ? from.Left - half : from.Right + half;
        if (body.FindSurfaceAt(x) != body.FindSurfaceAt(beside)) body.Transform.X = beside; // a floor where it would hide them is passed
        body.BeginFall();
        person.StepAside();
    }

    /// <param name="taken">Whose place it is, be it a doll's.</param>
    public static void StepAside(this CharacterController person, Socket? taken = null)
    {
        if (person.GetComponent<Draggable>() is not { GetCurrentRoom: { } room } body) return;
        if (body.FindSurfaceAt(body.Transform.X) is not { } floor) return;
        if (floor.GetComponent<Talloway15ObjectFloatingOnCollider>() is not null) return; // one swims where one fell

        List<Component> others = [.. taken.OrNone()?.Elements ?? []];
        foreach (CharacterController other in CharacterController.Present)
        {
            if (!other.IsChildOf(person)) others.Add(other);
        }
        float ground = floor.EventCollider!.Bounds.Max.Y;
        float head = ground + body.draggableCollider.Bounds.Max.Y - body.GetLowestPoint;
        IEnumerable<float> hidden = others.Select(other => other.OrNone()?.GetComponent<Draggable>()).OfType<Draggable>()
            .Where(other => other.draggableCollider.Bounds.Center.Y < head).Select(other => other.Transform.X);
        body.Transform.X = SideBySide.PlaceAmong(
            body.Transform.X, hidden, x => room.Shows(new Vector2(x, ground)) && body.FindSurfaceAt(x) == floor);
    }
}
