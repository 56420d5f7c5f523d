using Framework.Actions;
using static Framework.Core.SoundManager;

namespace Framework.Extensions;

// Heating: the dish goes round on the turntable, which is seen from the front, and some food changes. The fields of this are in
// MicrowaveOven.cs, with all others that are saved.
public partial class MicrowaveOven
{
    private const float SECONDS_UNTIL_FOOD_CHANGES = 2;
    private const float TURN_STEP_DEGREES = 10;
    private const float DISH_SPEED = 0.2f; // units a second

    private Tween? _turning;

    private BoxCollider2D Inside => (BoxCollider2D)socket.zone!.zoneCollider;

    /// <summary>Changes food that has been heated for long enough, as corn into popcorn.</summary>
    public void SwapFood() => microwaveableActionGameObjectSwap.OrNone()?.Execute();

    private void Socket_OnReceived(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is not { } dish) return;
        microwaveableActionGameObjectSwap = FindSwap(dish);
        metalInside = dish.dropSound is DefaultDropSounds.Metal or DefaultDropSounds.LightMetal;
        currentItemInSocket = item;

        item.Transform.LocalX = Inside.Offset.X - dish.draggableCollider.Offset.X; // the middle of the turntable
        angle = 0;
        maxMovingOffset = dish.draggableCollider.Bounds.Min.X - Inside.Bounds.Min.X; // up to the left wall
    }

    /// <summary>Finds what changes the dish when it is heated.</summary>
    /// <returns>Null for a dish that only gets warm. All others have the oven's key tag, or a word that is the tag's name.</returns>
    private ActionGameObjectSwap? FindSwap(Draggable dish)
    {
        if (microwaveableDraggableKeyTag is not { } wanted) return null;
        bool hasKeyTag = dish.keyTag == wanted;
        bool hasWord = dish.GetComponent<DataHolderString>()?.ValueExists(wanted.Name.ToLowerInvariant()) == true;
        if (!hasKeyTag && !hasWord) return null;

        if (dish.GetComponent<ActionGameObjectSwap>() is { } swap) return swap;
        string mark = hasKeyTag ? "keyTag" : "string";
        Debug.LogWarning($"{dish.Name} draggable has the microwaveable {mark} but it doesn't have an ActionGameObjectSawp", this);
        return null;
    }

    private void ForgetDish()
    {
        StopTurning();
        CancelCalls(nameof(SwapFood));
        angle = 0;
        currentItemInSocket = null;
        microwaveableActionGameObjectSwap = null;
        metalInside = false;
        socket.Transform.LocalPosition = FindDishPosition();
    }

    private void StartHeating()
    {
        socket.LetSomebodyOut(); // people and pets may have hidden there
        StopHeating(); // the oven may be heating already, and the dish must not be moved twice
        if (currentItemInSocket != null) TakeTurnStep();

        ParticleSystemEntity? steamOrSparks = metalInside ? metalPsEntity : smokePsEntity;
        if (socket.Count > 0) steamOrSparks.OrNone()?.Play();
        if (microwaveableActionGameObjectSwap != null) CallLater(nameof(SwapFood), SECONDS_UNTIL_FOOD_CHANGES);
        AudioController? sound = metalInside ? _workingWithMetal : _working;
        sound?.Play();
    }

    private void StopHeating()
    {
        StopTurning();
        smokePsEntity.OrNone()?.Stop();
        metalPsEntity.OrNone()?.Stop();
        CancelCalls(nameof(SwapFood));
        _working?.Stop();
        _workingWithMetal?.Stop();
    }

    /// <summary>Moves the dish a step further round the turntable, and then takes the next step, until the turning is stopped.</summary>
    private void TakeTurnStep()
    {
        angle = (angle + TURN_STEP_DEGREES) % 360;
        _turning = socket.Transform.TweenLocalPosition(FindDishPosition(), DISH_SPEED, reuse: _turning)
            .SpeedBased().Eased(Ease.Linear).WhenComplete(TakeTurnStep);
    }

    /// <summary>
    /// Returns where the dish is at the present angle of the turntable. Seen from the front, the dish moves on a flat ellipse, and begins
    /// at its far edge.
    /// </summary>
    private Vector3 FindDishPosition()
    {
        (float sine, float cosine) = MathF.SinCos(angle * Maths.RADIANS_PER_DEGREE);
        float halfWidth = MathF.Abs(maxMovingOffset); // the field is negative if the dish is wider than the oven
        float halfHeight = socketYPositionOffset;
        return new Vector3(halfWidth * sine, halfHeight * cosine, 0);
    }

    private void StopTurning()
    {
        _turning?.Kill();
        _turning = null;
    }

    /// <summary>Lets the steam drift out of the oven while the door is open. Metal makes sparks, which don't drift.</summary>
    private void SetSteamDrifting(bool isDoorOpen)
    {
        if (!metalInside) smokePsEntity.OrNone()?.GeneratedParticleSystem.ForceOverLife.IsEnabled = isDoorOpen;
    }
}
