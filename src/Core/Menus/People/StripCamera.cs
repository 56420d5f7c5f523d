namespace Framework.UI;

/// <summary>Lowers the camera to make room for the strip of people, and raises it again.</summary>
internal sealed class StripCamera(RoomManager rooms)
{
    private readonly Transform? _mainCamera = Camera.Main?.Transform;
    private float _closeCameraYPosition;
    private float _offset;
    private bool _isSunk;

    private MainCameraController Controller => rooms.GameCameraController;

    public void Sink(float offset, float seconds)
    {
        if (_mainCamera == null) return;
        _mainCamera.KillTweens(complete: true); // on its way upstairs, it would come back to between the floors
        _closeCameraYPosition = _mainCamera.Y;
        _offset = offset;
        _isSunk = true;
        Controller.CameraMovementOffset = new Vector2(0, offset);
        Controller.TweenCamera(_mainCamera.X, _mainCamera.Y, sendEvents: false, seconds).Eased(Ease.InOutQuad);
        Controller.CameraMovementOffset = Vector2.Zero;
    }

    /// <summary>Does nothing unless the offset is another than it sank by.</summary>
    public void StaySunk(float offset)
    {
        if (_mainCamera == null || !_isSunk || offset == _offset) return;
        _offset = offset;
        _mainCamera.Y = _closeCameraYPosition + offset;
    }

    public void Rise(float seconds)
    {
        // Each press tells an open strip to close, also one after that which has led upstairs meanwhile.
        if (_mainCamera == null || !_isSunk) return;
        _isSunk = false;
        if (rooms.CurrentRoom is { enableVerticalSlide: true })
            Controller.TweenCamera(_mainCamera.X, _closeCameraYPosition, sendEvents: false, seconds);
        else
            _mainCamera.TweenY(_closeCameraYPosition, seconds);
    }

    public void RiseNow()
    {
        if (_mainCamera == null) return;
        Controller.StopTweenCamera();

        // Whatever still ran would go on in the next room.
        _mainCamera.KillTweens();
        Controller.isCameraTweening = false;
        _mainCamera.Y = _closeCameraYPosition;
        _isSunk = false;
    }
}
