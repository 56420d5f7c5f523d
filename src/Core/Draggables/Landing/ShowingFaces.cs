using Framework.Extensions;

namespace Framework.Core;

/// <summary>Moves people aside where a face would be hidden: by the arrow of a door, or by somebody who stands before another.</summary>
internal static class ShowingFaces
{
    private const float HALF_ARROW = 0.35f; // units

    /// <summary>Moves somebody aside if a door's arrow would be before their eyes where they are about to stand.</summary>
    /// <param name="ground">The height of the ground there.</param>
    /// <returns>Whether they have moved.</returns>
    public static bool ShowEyes(this Draggable body, float ground)
    {
        if (body.GetComponent<CharacterController>()?.Eyes is not { Bounds: var eyes }) return false;
        Vector2[] arrows = [.. Scenes.FindComponents<RoomNavigatorWithPosition>().Select(door => door.ArrowPosition)];
        return body.StepToWhere(ground, suits: way => !Array.Exists(arrows, arrow => IsBeforeEyes(arrow, way)));

        bool IsBeforeEyes(Vector2 arrow, Vector2 way) =>
            MathF.Abs(arrow.X - eyes.Center.X - way.X) < eyes.Extents.X + HALF_ARROW &&
            MathF.Abs(arrow.Y - eyes.Center.Y - way.Y) < eyes.Extents.Y + HALF_ARROW;
    }

    /// <summary>Moves somebody who is let go before or behind others aside, if one of them would hide another's whole face.</summary>
    public static void StepBesidePeople(this Draggable body)
    {
        if (body.FindSurfaceAt(body.Transform.X) is not { IsWater: false, Top: var ground }) return;
        List<Draggable> standing = FindOthersStanding(body);
        var wayDown = new Vector2(0, ground - body.GetLowestPoint);
        bool hidesFace = standing.Exists(other => CountHiddenCheeks(body, other, ground, wayDown) == 2);
        if (hidesFace) body.StepToWhere(ground, suits: way => !standing.Exists(other => CountHiddenCheeks(body, other, ground, way) > 0));
    }

    /// <summary>Moves somebody to the nearest spot on the same ground that suits.</summary>
    /// <param name="ground">The height at which they will stand.</param>
    /// <param name="suits">Asked with the way from where they are now to where they would stand.</param>
    /// <returns>Whether they have moved. They don't if they can come down where they are, or if no spot suits.</returns>
    private static bool StepToWhere(this Draggable body, float ground, Predicate<Vector2> suits)
    {
        float start = body.Transform.X;
        float rise = ground - body.GetLowestPoint;
        if (suits(new Vector2(0, rise)) || body.FindSurfaceAt(start) is not { } floor) return false;
        body.Transform.X = BesideOthers.FindSpot(start, x => suits(new Vector2(x - start, rise)) &&
            body.FindSurfaceInView(x, ground)?.Transform.Parent == floor.Transform.Parent);
        return body.Transform.X != start;
    }

    private static List<Draggable> FindOthersStanding(Draggable body)
    {
        List<Draggable> standing = [];
        foreach (CharacterController person in CharacterController.Present)
        {
            if (person.GetComponent<Draggable>() is { } other && other != body && other.Surface is not null) standing.Add(other);
        }
        return standing;
    }

    /// <summary>
    /// Of two people, the one in front may hide the other's face. This counts the cheeks that would be hidden: none, one or both.
    /// </summary>
    /// <param name="ground">The height at which the first of them will stand. The one who stands lower is in front.</param>
    /// <param name="way">How far the first of them has yet to move until then.</param>
    private static int CountHiddenCheeks(Draggable body, Draggable other, float ground, Vector2 way)
    {
        bool isBehind = other.Ground < ground;
        Draggable front = isBehind ? other : body;
        Draggable back = isBehind ? body : other;
        if (back.GetComponent<CharacterController>()?.Face is not { } face) return 0;

        // If the one in front moves, it is as if the face moved the other way.
        Vector2 middle = face.Center.XY() + (isBehind ? way : -way);
        var toCheek = new Vector2(face.Extents.X, 0);
        int hidden = 0;
        if (front.draggableCollider.Contains(middle - toCheek)) hidden++;
        if (front.draggableCollider.Contains(middle + toCheek)) hidden++;
        return hidden;
    }
}
