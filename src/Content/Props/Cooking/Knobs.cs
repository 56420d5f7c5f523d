namespace Content.Cooking;

/// <summary>Adds the actions of knobs that turn by the same angle at each touch, always the same way round.</summary>
internal static class Knobs
{
    private const float TURN_SECONDS = 0.2f;

    /// <summary>Adds an action that turns a knob by an angle each time, from wherever it is.</summary>
    /// <param name="degrees">The angle; negative is clockwise.</param>
    public static ActionTransform AddTurnBy(this Piece knob, float degrees)
    {
        // By itself, this action turns a piece to a certain angle. That angle is replaced below.
        ActionTransform turn = Motions.Turn(knob, degrees: 0, TURN_SECONDS, EaseType.BackOut);
        turn.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        turn.m_transform.Rotation.rotation = degrees;
        return turn;
    }
}
