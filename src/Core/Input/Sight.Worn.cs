using Framework.Extensions;

namespace Framework.Core;

// Tells whether a finger on a worn thing means its wearer. Two kinds of things leave room for that: those before a person's face, such as
// glasses, and those round the neck of an animal or a doll, such as a collar.
internal sealed partial class Sight
{
    private const float HALF_NOSE_WIDTH = 0.18f; // units; the pupils of a face are 0.54 apart
    private const float LOWER_END_SHARE = 1 / 3f; // of the height of what hangs down from a neck

    private readonly Transform? _coveredFace; // the face of the person who wears the thing before it, such as glasses
    private readonly Bounds? _collaredBody; // the body of the animal or doll that has the thing round its neck

    /// <summary>Whether somebody wears the thing, and a finger at this point means them and not the thing.</summary>
    public bool IsWearerMeant(Vector2 finger) => IsFaceMeant(finger) || IsCollaredBodyMeant(finger);

    private static Transform? FindCoveredFace(Socket? holder)
    {
        bool isOnFace = holder?.HasTag(SocketTagValues.CHARACTER_FACE) == true && holder.GetComponentAbove<CharacterFace>() is not null;
        return isOnFace ? holder!.Transform : null;
    }

    private static Bounds? FindCollaredBody(Socket? holder)
    {
        if (holder?.HasTag(SocketTagValues.CHARACTER_NECK) != true) return null;
        if (holder.GetComponentAbove<Draggable>() is not { } wearer) return null;
        bool isPerson = wearer.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;
        return isPerson ? null : wearer.draggableCollider.OrNone()?.Bounds;
    }

    /// <summary>Whether a finger means the face behind the thing: it is between the eyes, or beside the thing.</summary>
    private bool IsFaceMeant(Vector2 finger)
    {
        if (_coveredFace is null) return false;
        bool isBetweenEyes = MathF.Abs(_coveredFace.ToLocal(finger).X) < HALF_NOSE_WIDTH;
        if (isBetweenEyes) return true;
        bool isOnThing = HasPictureAt(finger) || HasPicturesOnBothSidesOf(finger);
        return !isOnThing;
    }

    /// <summary>
    /// Whether a finger means the animal or doll that has the thing round its neck. It mostly does, even if it is on the thing. The thing
    /// is taken off only by its lower end, or where it hangs beside the body.
    /// </summary>
    private bool IsCollaredBodyMeant(Vector2 finger) =>
        _collaredBody?.Overlaps(_region) == true && !_pictures.Exists(picture => IsAtLowerEnd(finger, picture));

    private static bool IsAtLowerEnd(Vector2 finger, SpriteRenderer picture)
    {
        float topOfLowerEnd = picture.Bounds.Min.Y + LOWER_END_SHARE * picture.Bounds.Size.Y;
        Vector2 justAbove = finger + SEARCH_STEP * Vector2.UnitY; // a finger that takes the very tip may be a little below it
        return finger.Y < topOfLowerEnd && picture.IsSolidAt(justAbove);
    }
}
