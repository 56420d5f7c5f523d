namespace Framework.Extensions;

/// <summary>Makes people reach out with an empty hand for a thing that a finger carries past them.</summary>
internal static class Reaching
{
    // The indexes of the arms among the limbs. Content adds the limbs in this order.
    private const int RIGHT_ARM = 1;
    internal const int LEFT_ARM = 2;

    /// <summary>Points each arm at the nearest thing on its own side. Without one, the arm hangs down.</summary>
    public static void AimArms(CharacterBase person, Limbs limbs, InputManager input)
    {
        if (limbs.limbs is not { Length: > LEFT_ARM } modules) return;
        CharacterBase.SocketData sockets = person.socketData;
        modules[RIGHT_ARM]?.lookAtTransform = person.handRightFull ? null : FindNearestThing(sockets.handRight, isLeftHand: false, input);
        modules[LEFT_ARM]?.lookAtTransform = person.handLeftFull ? null : FindNearestThing(sockets.handLeft, isLeftHand: true, input);
    }

    private static Transform? FindNearestThing(Socket? hand, bool isLeftHand, InputManager input)
    {
        if (input.InputsCount == 0 || hand == null) return null;
        Transform? nearest = null;
        float leastDistance = CharacterController.HANDS_REACH_DISTANCE;
        foreach (IInput? held in input.InputData.Values)
        {
            if (held is not Draggable thing || thing == null) continue;
            Vector2 way = thing.Middle - hand.Transform.PositionXY;
            bool isOnSideOfHand = isLeftHand ? way.X > 0 : way.X < 0; // a person's left is on the right of the picture
            if (!isOnSideOfHand || way.Length() >= leastDistance) continue;
            nearest = thing.Transform;
            leastDistance = way.Length();
        }
        return nearest;
    }
}
