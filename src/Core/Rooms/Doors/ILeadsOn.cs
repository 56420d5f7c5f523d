namespace Framework.Core;

/// <summary>
/// A way to somewhere else, such as a door, or the button that leads up to a loft. A thing that is let go on it goes along.
/// </summary>
internal interface ILeadsOn
{
    /// <summary>Whether a thing that is let go at this place is to go along with the child.</summary>
    /// <param name="finger">The place in the world where the finger lets go.</param>
    /// <param name="seen">What lies under the finger, behind the thing.</param>
    bool IsMeantFor(Draggable thing, Vector2 finger, Component seen);

    /// <summary>Takes the child and the thing to where this leads.</summary>
    void TakeAlong(Draggable thing);
}
