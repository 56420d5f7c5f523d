using Framework.Extensions;
using Framework.UI;

namespace Framework.Custom;

// The ride up to the lake and down again. While the child is away, there are no menus and the room does not slide. This is the course of an
// outing, and what is true in each part of it:
//
//                                                                             IsAway   IsPlaying       _isGoingHome
// 1. Somebody sits down in the basket. IE_SetOut sends the basket up.         yes      no              no
// 2. BeginFishing starts the first round. The child can start others.         yes      during rounds   no
// 3. StopGame sends the basket down, from wherever it is.                     yes      no              yes
// 4. GiveBackTheRoom ends the outing.                                         no       no              either
//
// A save (EndOutingBeforeSave) and a room that closes (WhenDestroyed) go to the last step at once, from any other.
public partial class CorvelleMiniGameManager
{
    private const string SHIP_DECK = "ShipExterior"; // the name of the room

    private RoomManager? _roomManager;
    private MenuManager? _menuManager;
    private InputManager? _fingers;
    private MenuCharacter? _menuCharacter; // the strip of people, which is hidden during the outing; null before the first one
    private Room? _room;
    private CorvelleMGHookManager _hookManager = null!;
    private Transform _camera = null!;
    private float _roomLeftEnd; // in the world
    private Rect _cameraBounds; // measured at the beginning of each outing, as the window may have been resized
    private CharacterController? _fisher; // who sits in the basket
    private readonly Outing _outing; // is on from when the basket leaves the ship until it is back there
    private bool _isGoingHome;

    public CorvelleMiniGameManager() => _outing = new(this, Leave);

    /// <summary>Whether the child is at the lake or on the way there or back.</summary>
    public bool IsAway => _outing.IsOn;

    private float BasketYOnShip => basketYPosLimits.X;

    private float BasketYAtLake => basketYPosLimits.Y;

    private float CameraYOnShip => cameraYPosLimits.X;

    private float CameraYAtLake => cameraYPosLimits.Y;

    /// <summary>The x of the camera when it looks at the left end of the room, where the basket is.</summary>
    private float CameraXAtBasket => _roomLeftEnd + _cameraBounds.Width / 2;

    /// <summary>
    /// Leaves the lake, in the middle of a round or after it: the basket goes down to the ship. To end only a round, call
    /// <see cref="EndGame"/>.
    /// </summary>
    public override void StopGame(int score, int highScore)
    {
        _isGoingHome = true;
        StopRoundAndRide(); // before RideDown, because this would stop the way down as well
        EndGame(score, highScore);
        _fingers?.ToggleInputs(active: true, drop: true); // they are off if the basket was still on its way up
        _canvas.IsEnabled = false;
        PutRodBack();
        RideDown();
        _hookManager.ResetHook();
        _menuCharacter.OrNone()?.GameObject.IsActiveSelf = true;
    }

    /// <summary>Answers the exit button and the back key.</summary>
    private void Leave()
    {
        if (!_isGoingHome) StopGame(_score, _highScore);
    }

    /// <summary>Ends all that goes on, wherever the basket is. The caller then moves the basket and the camera.</summary>
    private void StopRoundAndRide()
    {
        StopRound();
        StopAllRoutines();
        _basketSound?.Stop(); // the routine that moves the basket can't do this any more
    }

    private void FindSurroundings()
    {
        ManagerRunner runner = ManagerRunner.FindManagerRunner(GameObject.Scene)!;
        _roomManager = runner.GetManager<RoomManager>();
        _menuManager = runner.GetManager<MenuManager>();
        _fingers = runner.GetManager<InputManager>();
        _hookManager = GetComponentBelow<CorvelleMGHookManager>()!;
        _camera = Camera.Main!.Transform;
        _room = _roomManager?.CurrentRoom;
        _roomLeftEnd = _room?.LeftLimit ?? 0;
        if (_room?.Name == SHIP_DECK) _room.disableSlide = false; // the deck slides whenever nobody is at the lake
        _roomManager?.OnRoomBeforeSave += EndOutingBeforeSave;
    }

    private void Seat_OnReceived(SocketBase seat, SocketHandlerBase item)
    {
        _fisher = seat.GetComponentBelow<CharacterController>();
        if (_fisher is not null && !IsAway) StartRoutine(IE_SetOut());
    }

    private void Seat_OnRemoved(SocketBase seat, SocketHandlerBase item) => _fisher = null;

    /// <summary>Makes everything ready for the outing, and sends the basket up.</summary>
    private IEnumerator IE_SetOut()
    {
        // A save makes people who glide to a seat arrive at once. The game must not begin in the middle of that save.
        yield return Wait.NextFrame;
        _menuCharacter = _menuManager?.menuCharacter;
        _menuCharacter?.HideInstant(force: true); // while it is open, the camera is lower than usual
        yield return Wait.NextFrame; // the camera is back at its height then
        if (_fisher.OrNone() is not { } fisher) yield break;
        _isGoingHome = false;
        _outing.Begin(); // nothing may pop up during the ride either, or between two rounds
        fisher.GetComponentBelow<ContextMenu>(includeInactive: true)?.Close();
        fisher.GetRequiredComponent<Draggable>().IsEnabled = false;

        _fingers?.ToggleInputs(active: false, drop: true);
        _menuCharacter?.Hide(); // the child may have opened it again in the last frame
        _room?.disableSlide = true;
        _cameraBounds = ComponentExtensions.CalculateMainCameraBounds();
        RideUp();
    }

    private void RideUp()
    {
        StartRoutine(IE_MoveBasketTo(BasketYAtLake));
        StartRoutine(IE_MoveCameraToLake());
    }

    private void RideDown()
    {
        StartRoutine(IE_MoveBasketTo(BasketYOnShip));
        StartRoutine(IE_MoveCameraToShip());
    }

    private IEnumerator IE_MoveBasketTo(float y)
    {
        _basketSound?.Play();
        Vector3 start = basket.PositionXY.WithZ(0);
        Vector3 end = start with { Y = y };
        yield return Progress.Over(liftAnimationDuration, share => basket.Position = Vector3.Lerp(start, end, share));
        _basketSound?.Stop();
    }

    private IEnumerator IE_MoveCameraToLake()
    {
        _overlay.FadeAmbientSound(fadeIn: false);
        yield return IE_MoveCameraTo(CameraYAtLake);
        BeginFishing();
    }

    private IEnumerator IE_MoveCameraToShip()
    {
        _overlay.FadeAmbientSound(fadeIn: true);
        yield return IE_MoveCameraTo(CameraYOnShip);
        PutAllBackIntoTheWater();
        GiveBackTheRoom();
    }

    /// <summary>Moves the camera up or down. It also moves sideways to the basket, and is there after half of the time.</summary>
    private IEnumerator IE_MoveCameraTo(float y)
    {
        Vector2 start = _camera.PositionXY;
        var end = new Vector2(CameraXAtBasket, y);
        return Progress.Over(liftAnimationDuration, share =>
        {
            float shareAcross = MathF.Min(1, 2 * share);
            _camera.PositionXY = new Vector2(Maths.Lerp(start.X, end.X, shareAcross), Maths.Lerp(start.Y, end.Y, share));
        });
    }

    private void BeginFishing()
    {
        _fingers?.ToggleInputs(active: true, drop: true); // first of all: if anything below fails, the exit button still works
        StartGame();
        _canvas.IsEnabled = true;
        if (_fisher.OrNone()?.socketData.handLeft.OrNone() is { } hand) PutRodInto(hand);
    }

    private void PutAllBackIntoTheWater()
    {
        foreach (Tween shrinking in _fallingCatches) shrinking.Kill();
        _fallingCatches.Clear();
        foreach (CorvelleMGWaterItem item in GetComponentsBelow<CorvelleMGWaterItem>(includeInactive: true)) item.ResetFish();
    }

    /// <summary>Ends the outing: the child can slide the room, use the menus and carry the fisher again.</summary>
    private void GiveBackTheRoom()
    {
        EndGame(_score, _highScore);
        _outing.End();
        _fingers?.ToggleInputs(active: true, drop: true);
        _menuCharacter.OrNone()?.GameObject.IsActiveSelf = true;
        _room?.disableSlide = false;
        _fisher.OrNone()?.GetComponent<Draggable>()?.IsEnabled = true;
    }

    /// <summary>Puts the basket, the rod and the camera back at once. The hook and the fish go back by themselves before a save.</summary>
    private void EndOutingBeforeSave(Room room)
    {
        if (!IsAway) return;
        StopRoundAndRide();
        PutRodBack();
        _canvas.IsEnabled = false;
        _overlay.FadeAmbientSound(fadeIn: true);
        basket.Position = new Vector3(basket.X, BasketYOnShip, 0);
        if (_camera.Y > CameraYOnShip) _camera.PositionXY = new Vector2(CameraXAtBasket, CameraYOnShip);
        GiveBackTheRoom();
    }
}
