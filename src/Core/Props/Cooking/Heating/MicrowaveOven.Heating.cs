using Framework.Actions;
using static Framework.Core.SoundManager;

namespace Framework.Extensions;

// The dish: it goes round as on a turntable that is seen from the front, and may change.
public partial class MicrowaveOven
{
    private const float CONST_MICROWAVEABLE_FOOD_DELAY = 2; // seconds
    private const float TURNS_BY = 10; // degrees
    private const float MOVES_AT = 0.2f; // units a second

    private Tween? _turning;

    private BoxCollider2D Room => (BoxCollider2D)socket.zone!.zoneCollider;

    /// <summary>What the heat does to the dish; called by name once it has been hot for long enough.</summary>
    public void SwapFood() => microwaveableActionGameObjectSwap.OrNone()?.Execute();

    private void Socket_OnReceived(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is not { } dish) return;
        microwaveableActionGameObjectSwap = FindSwap(dish);
        metalInside |= dish.dropSound is DefaultDropSounds.Metal or DefaultDropSounds.LightMetal;
        currentItemInSocket = item;

        item.Transform.LocalX = Room.Offset.X - dish.draggableCollider.Offset.X;
        angle = 0;
        maxMovingOffset = dish.draggableCollider.Bounds.Min.X - Room.Bounds.Min.X;
    }

    private ActionGameObjectSwap? FindSwap(Draggable dish)
    {
        if (microwaveableDraggableKeyTag is not { } wanted) return null;
        string word = wanted.Name.ToLowerInvariant();
        string? by = dish.keyTag == wanted ? "keyTag"
            : dish.GetComponent<DataHolderString>()?.ValueExists(word) == true ? "string" : null;
        if (by is null) return null;
        if (dish.GetComponent<ActionGameObjectSwap>() is { } swap) return swap;
        Debug.LogWarning($"{dish.Name} draggable has the microwaveable {by} but it doesn't have an ActionGameObjectSawp", this);
        return null;
    }

    private void ForgetItem()
    {
        StopTurning();
        CancelCalls(nameof(SwapFood));
        angle = 0;
        currentItemInSocket = null;
        microwaveableActionGameObjectSwap = null;
        metalInside = false;
        socket.Transform.LocalPosition = new Vector3(0, socketYPositionOffset, 0);
    }

    private void StartHeating()
    {
        socket.LetSomebodyOut();
        StopHeating(); // or two would turn the dish, and only one of them could be stopped
        if (currentItemInSocket != null) Turn();
        if (socket.Count > 0) (metalInside ? metalPsEntity : smokePsEntity).OrNone()?.Play();
        if (microwaveableActionGameObjectSwap != null) CallLater(nameof(SwapFood), CONST_MICROWAVEABLE_FOOD_DELAY);
        (metalInside ? _workingWithMetal : _working)?.Play();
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

    private void Turn()
    {
        angle = (angle + TURNS_BY) % 360;
        (float sine, float cosine) = MathF.SinCos(angle * Maths.RADIANS_PER_DEGREE);
        var next = new Vector3(MathF.Abs(maxMovingOffset) * sine, socketYPositionOffset * cosine, 0);
        _turning = socket.Transform.TweenLocalPosition(next, MOVES_AT, reuse: _turning)
            .SpeedBased().Eased(Ease.Linear).WhenComplete(Turn);
    }

    private void StopTurning()
    {
        _turning?.Kill();
        _turning = null;
    }

    /// <summary>Through an open door the steam is drawn out of the oven.</summary>
    private void LetSteamOut(bool isOpen)
    {
        if (!metalInside) smokePsEntity.OrNone()?.GeneratedParticleSystem.ForceOverLife.IsEnabled = isOpen;
    }
}
