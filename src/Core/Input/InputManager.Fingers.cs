namespace Framework.Core.Managers;

// Turns the touches of each frame into presses, holds and releases of things.
public partial class InputManager
{
    /// <summary>Handles the mouse. It is for a host that doesn't list the mouse among the touches.</summary>
    public void PointerInput()
    {
        if (_isOff || InputCamera is not { } camera) return;
        Vector2 position = camera.ScreenToWorld(Input.PointerPosition);
        if (Input.PointerWentDown) HandlePointerDown(position, Input.PointerPosition, Touch.MOUSE_ID, pointerIndex: 0);
        else if (Input.IsPointerHeld) HandlePointerHold(position, Touch.MOUSE_ID, pointerIndex: 0, stationary: false);
        else if (Input.PointerWentUp) HandlePointerUp(position, Touch.MOUSE_ID, pointerIndex: 0);
    }

    private void PointerMultiInput()
    {
        // An exception ends only the handling of its own finger. The others have to be handled, too: that a finger is lifted is told only
        // once.
        for (int index = 0; index < Input.Touches.Length; index++)
            Guarded.Call(static call => call.manager.HandleTouch(call.index), (manager: this, index), this);
    }

    private void HandleTouch(int index)
    {
        if (_isOff || Camera.Main is not { } camera) return;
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

    /// <summary>Finds the thing that a new finger means, and presses it.</summary>
    private void HandlePointerDown(Vector2 position, Vector2 screenPosition, int pointerID, int pointerIndex)
    {
        ReleaseFormerFinger(pointerID); // even if this finger is on a menu, and presses nothing in the room
        if (UserInterface.HasCaptured(pointerID) || IsPointerOverUIObject(screenPosition)) return;

        pointerBeforeDown?.Invoke(position, pointerID, pointerIndex);
        IInput? target = GetObjectAtPosition(position);
        if (target is { TakesOneFinger: true } && FindPointerOn(target) is { } otherPointer)
        {
            bool isStillHeld = Input.FindTouch(otherPointer) is not null;
            if (isStillHeld) return; // the new finger does nothing, and doesn't slide the room either
            TakeAway(otherPointer); // that finger was lifted while input was off
        }
        AddExplicitInput(target, position, pointerID, pointerIndex);
    }

    private void HandlePointerHold(Vector2 position, int pointerID, int pointerIndex, bool stationary)
    {
        if (!_heldByFinger.TryGetValue(pointerID, out IInput? target)) return;
        bool isForTarget = IsAlive(target) && target.ShouldIgnoreBackground(position, pointerID, pointerIndex);
        if (isForTarget) target!.PointerHold(position, pointerID, pointerIndex);
        else if (!stationary) pointerBackground?.Invoke(position, pointerID, pointerIndex); // the finger slides the room
    }

    private void HandlePointerUp(Vector2 position, int pointerID, int pointerIndex)
    {
        if (_heldByFinger.Remove(pointerID, out IInput? target))
            target.OrNone()?.PointerUp(position, pointerID, pointerIndex, discarded: false);
        pointerUp?.Invoke(position, pointerID, pointerIndex);
    }

    private static bool IsPointerOverUIObject(Vector2 screenPosition) => UserInterface.IsOver(screenPosition);

    /// <summary>
    /// Returns the nearest point in the view. A mouse may leave the window, but what it carries must stay inside, where the child can reach
    /// it again.
    /// </summary>
    private static Vector2 ClampToView(Vector2 screenPosition, Camera camera)
    {
        Vector2 lowerLeft = camera.ViewportToScreen(Vector3.Zero).XY();
        Vector2 upperRight = camera.ViewportToScreen(new Vector3(1, 1, 0)).XY();
        return Vector2.Clamp(screenPosition, lowerLeft, upperRight);
    }
}
