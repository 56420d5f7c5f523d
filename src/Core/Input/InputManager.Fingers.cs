namespace Framework.Core.Managers;

// Turns the touches of each frame into presses, holds and releases.
public partial class InputManager
{
    /// <summary>Handles the mouse, for a host that doesn't list it among the touches.</summary>
    public void PointerInput()
    {
        if (_disabledInputs || InputCamera is not { } camera) return;
        Vector2 position = camera.ScreenToWorld(Input.PointerPosition);
        if (Input.PointerWentDown) HandlePointerDown(position, Input.PointerPosition, Touch.MOUSE_ID, 0);
        else if (Input.IsPointerHeld) HandlePointerHold(position, Touch.MOUSE_ID, 0, stationary: false);
        else if (Input.PointerWentUp) HandlePointerUp(position, Touch.MOUSE_ID, 0);
    }

    // Each finger is guarded by itself. If one failed, the others would be missed, and a finger is reported as lifted in one frame only.
    private void PointerMultiInput()
    {
        for (int index = 0; index < Input.Touches.Length; index++)
            Guarded.Call(static call => call.manager.HandleTouch(call.index), (manager: this, index), this);
    }

    private void HandleTouch(int index)
    {
        if (_disabledInputs || Camera.Main is not { } camera) return;
        Touch touch = Input.Touches[index];
        if (touch.Phase == TouchPhase.Began)
        {
            HandlePointerDown(camera.ScreenToWorld(touch.Position), touch.Position, touch.FingerId, index);
            return;
        }
        Vector2 position = camera.ScreenToWorld(ClampToView(touch.Position, camera));
        if (touch.IsOver) HandlePointerUp(position, touch.FingerId, index);
        else HandlePointerHold(position, touch.FingerId, index, stationary: touch.Phase == TouchPhase.Stationary);
    }

    private void HandlePointerDown(Vector2 position, Vector2 screenPosition, int pointerID, int pointerIndex)
    {
        ReleaseFormerFinger(pointerID);
        if (UserInterface.HasTaken(pointerID) || IsPointerOverUIObject(screenPosition)) return;

        pointerBeforeDown?.Invoke(position, pointerID, pointerIndex);
        IInput? target = GetObjectAtPosition(position);
        if (target is { TakesOneFinger: true } && FindPointerOn(target) is { } holder)
        {
            // Another finger holds the thing already, so this one does nothing: it doesn't even slide the room.
            if (Input.FindTouch(holder) is not null) return;
            TakeAway(holder); // that finger was lifted unnoticed
        }
        AddExplicitInput(target, position, pointerID, pointerIndex);
    }

    private void HandlePointerHold(Vector2 position, int pointerID, int pointerIndex, bool stationary)
    {
        if (!_inputData.TryGetValue(pointerID, out IInput? target)) return;
        if (IsAlive(target) && target.ShouldIgnoreBackground(position, pointerID, pointerIndex))
            target.PointerHold(position, pointerID, pointerIndex);
        else if (!stationary)
            pointerBackground?.Invoke(position, pointerID, pointerIndex);
    }

    private void HandlePointerUp(Vector2 position, int pointerID, int pointerIndex)
    {
        if (_inputData.Remove(pointerID, out IInput? target))
            target.OrNone()?.PointerUp(position, pointerID, pointerIndex, discarded: false);
        pointerUp?.Invoke(position, pointerID, pointerIndex);
    }

    private static bool IsPointerOverUIObject(Vector2 screenPosition) => UserInterface.IsOver(screenPosition);

    // A mouse may leave the window. What it carries has to stay inside, where the child can reach it again.
    private static Vector2 ClampToView(Vector2 screenPosition, Camera camera) => Vector2.Clamp(
        screenPosition, camera.ViewportToScreen(Vector3.Zero).XY(), camera.ViewportToScreen(new Vector3(1, 1, 0)).XY());
}
