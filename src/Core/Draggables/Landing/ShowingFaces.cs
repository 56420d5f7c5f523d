using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Moves people aside where a face would be hidden: by the arrow of a door, or by somebody who stands in front of another.
/// </summary>
internal static class ShowingFaces
{
    private const float HALF_ARROW = 0.35f; // units

    /// <summary>Moves somebody aside if a door's arrow would be drawn over their eyes where they are about to stand.</summary>
    /// <param name="groundY">The height of the ground there.</param>
    /// <returns>Whether they have moved.</returns>
    public static bool StepAsideFromArrow(this Draggable body, float groundY)
    {
        if (body.GetComponent<CharacterController>()?.Eyes is not { Bounds: var eyes }) return false;
        Vector2[] arrows = [.. Scenes.FindComponents<RoomNavigatorWithPosition>().Select(door => door.ArrowPosition)];
        return body.StepToWhere(groundY, suits: offset => !Array.Exists(arrows, arrow => HidesEyes(arrow, offset)));

        bool HidesEyes(Vector2 arrow, Vector2 offset)
        {
            Vector2 distance = Vector2.Abs(arrow - eyes.Center.XY() - offset);
            return distance.X < eyes.Extents.X + HALF_ARROW && distance.Y < eyes.Extents.Y + HALF_ARROW;
        }
    }

    /// <summary>
    /// Moves somebody who is let go in front of others or behind them aside, if one of them would hide another's whole face.
    /// </summary>
    public static void StepAsideFromPeople(this Draggable body)
    {
        if (body.FindSurfaceAt(body.Transform.X) is not { IsWater: false, Top: var groundY }) return;
        List<Draggable> standing = FindOthersStanding(body);
        var fall = new Vector2(0, groundY - body.FootY);

        // Half a face is enough to tell who somebody is. But whoever has to step aside anyway goes to where all faces are wholly seen.
        bool hidesFace = standing.Exists(other => CountHiddenCheeks(body, other, groundY, fall) == 2);
        if (hidesFace) body.StepToWhere(groundY, AreAllFacesSeen);

        bool AreAllFacesSeen(Vector2 offset) => !standing.Exists(other => CountHiddenCheeks(body, other, groundY, offset) > 0);
    }

    /// <summary>Moves somebody to the nearest spot on the same ground that suits.</summary>
    /// <param name="groundY">The height at which they will stand.</param>
    /// <param name="suits">Whether they may stand at an offset from where they are now.</param>
    /// <returns>Whether they have moved. They don't if they can come down where they are, or if no spot suits.</returns>
    private static bool StepToWhere(this Draggable body, float groundY, Predicate<Vector2> suits)
    {
        float start = body.Transform.X;
        float rise = groundY - body.FootY;
        if (suits(new Vector2(0, rise)) || body.FindSurfaceAt(start) is not { } floor) return false;

        if (SideBySide.FindNearestSpot(start, SuitsAt) is not { } spot) return false;
        body.Transform.X = spot;
        return true;

        bool SuitsAt(float x) =>
            suits(new Vector2(x - start, rise)) && body.FindSurfaceInView(x, groundY)?.Transform.Parent == floor.Transform.Parent;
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
    /// Counts the cheeks that would be hidden if a body stood elsewhere: 0, 1 or 2. Of the body and another one, the one who stands lower
    /// is in front, and may hide the face of the one behind.
    /// </summary>
    /// <param name="groundY">The height at which the body would stand.</param>
    /// <param name="offset">How far the body would move until then.</param>
    private static int CountHiddenCheeks(Draggable body, Draggable other, float groundY, Vector2 offset)
    {
        bool isBehind = other.GroundY < groundY;
        Draggable front = isBehind ? other : body;
        Draggable back = isBehind ? body : other;
        if (back.GetComponent<CharacterController>()?.Face is not { } face) return 0;

        // If the one in front moves, it is as if the face behind moved the other way.
        Vector2 middle = face.Center.XY() + (isBehind ? offset : -offset);
        var toCheek = new Vector2(face.Extents.X, 0);
        int hidden = 0;
        if (front.draggableCollider.Contains(middle - toCheek)) hidden++;
        if (front.draggableCollider.Contains(middle + toCheek)) hidden++;
        return hidden;
    }
}
