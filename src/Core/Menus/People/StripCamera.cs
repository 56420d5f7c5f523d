namespace Framework.UI;

/// <summary>Lowers the main camera while the people strip is open, so that the strip doesn't cover the room, and raises it again.</summary>
internal sealed class StripCamera(RoomManager rooms)
{
    private readonly Transform? _mainCamera = Camera.Main?.Transform;
    private float _usualY; // the camera's height while the strip is closed
    private float _drop; // how far the camera was lowered, in units
    private bool _isLowered;

    private MainCameraController Controller => rooms.GameCameraController;

    /// <param name="drop">How far the camera goes down, in units.</param>
    public void Lower(float drop, float seconds)
    {
        if (_mainCamera == null) return;

        // A movement that is under way, such as to the upper floor, is finished at once. Otherwise, the camera would later rise only to
        // where it is now, half way up.
        _mainCamera.KillTweens(complete: true);
        _usualY = _mainCamera.Y;
        _drop = drop;
        _isLowered = true;

        // The controller keeps its targets within the room, and then adds the offset. So the camera can go below the room. The offset is
        // needed only while the target is computed.
        Controller.CameraMovementOffset = new Vector2(0, -drop);
        Controller.TweenCamera(_mainCamera.X, _mainCamera.Y, sendEvents: false, seconds).Eased(Ease.InOutQuad);
        Controller.CameraMovementOffset = Vector2.Zero;
    }

    /// <summary>Moves a lowered camera if it has to be lower or higher than when it was lowered.</summary>
    /// <param name="drop">How far the camera has to be down, in units.</param>
    public void StayLowered(float drop)
    {
        if (_mainCamera == null || !_isLowered || drop == _drop) return;
        _drop = drop;
        _mainCamera.Y = _usualY - drop;
    }

    /// <summary>Raises a lowered camera.</summary>
    public void Rise(float seconds)
    {
        // This is called at each press of a finger. The camera must rise only once, because it may have gone upstairs since.
        if (_mainCamera == null || !_isLowered) return;
        _isLowered = false;

        // The controller changes the camera's height only in rooms that slide up and down.
        if (rooms.CurrentRoom is { enableVerticalSlide: true })
            Controller.TweenCamera(_mainCamera.X, _usualY, sendEvents: false, seconds);
        else
            _mainCamera.TweenY(_usualY, seconds);
    }

    /// <summary>Puts the camera back at once. Only for an open strip, which means that the camera is lowered.</summary>
    public void RiseNow()
    {
        if (_mainCamera == null) return;
        Controller.StopTweenCamera();

        // Also ends movements that the controller doesn't know of. They would go on in the next room.
        _mainCamera.KillTweens();
        Controller.isCameraTweening = false;
        _mainCamera.Y = _usualY;
        _isLowered = false;
    }
}
