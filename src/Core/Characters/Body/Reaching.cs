namespace Framework.Extensions;

/// <summary>An empty hand reaches for the nearest thing that a finger carries past on its side.</summary>
internal static class Reaching
{
    // Among the limbs.
    private const int RIGHT_ARM = 1;
    private const int LEFT_ARM = 2;
    private const float TO_THE_RIGHT = 1;
    private const float TO_THE_LEFT = -1;

    public static void AimArms(CharacterBase person, Limbs limbs, InputManager input)
    {
        if (limbs.limbs is not { Length: > LEFT_ARM } modules) return;
        modules[RIGHT_ARM]?.lookAtTransform =
            person.handRightFull ? null : Nearest(person.socketData.handRight, TO_THE_LEFT, input);
        modules[LEFT_ARM]?.lookAtTransform =
            person.handLeftFull ? null : Nearest(person.socketData.handLeft, TO_THE_RIGHT, input);
    }

    private static Transform? Nearest(Socket? hand, float side, InputManager input)
    {
        if (input.InputsCount == 0 || hand == null) return null;
        Transform? nearest = null;
        float least = CharacterController.HANDS_REACH_DISTANCE;
        foreach (IInput? held in input.InputData.Values)
        {
            if (held is not Draggable thing || thing == null) continue;
            Vector2 way = thing.Middle - hand.Transform.PositionXY;
            if (way.X * side > 0 && way.Length() < least)
            {
                nearest = thing.Transform;
                least = way.Length();
            }
        }
        return nearest;
    }
}
