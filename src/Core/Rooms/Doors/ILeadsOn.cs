namespace Framework.Core;

/// <summary>A way on, be it a door or the button that leads up to a loft. What a finger lets go on it goes along with the child.</summary>
internal interface ILeadsOn
{
    /// <param name="seen">What the finger points at that has the thing.</param>
    bool IsMeantFor(Draggable thing, Vector2 finger, Component seen);

    void TakeAlong(Draggable thing);
}
