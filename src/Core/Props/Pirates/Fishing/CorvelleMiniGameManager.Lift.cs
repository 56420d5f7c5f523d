using Framework.Extensions;
using Framework.UI;

namespace Framework.Custom;

// The way up to the lake and down again. Meanwhile the game has the screen: there are no menus, and the room does not slide.
public partial class CorvelleMiniGameManager
{
    private const string SHIP = "ShipExterior";

    private RoomManager? _roomManager;
    private MenuManager? _menuManager;
    private InputManager? _fingers;
    private MenuCharacter? menuCharacter; // hidden during a game
    private Room? _room;
    private Canvas _canvas = null!;
    private CorvelleMGHookManager _hookManager = null!;
    private Transform _eye = null!;
    private Socket? _hand; // that holds the rod
    private bool _wasHandFree; // there was no glove on it
    private Vector2 roomXLimits;
    private Rect cameraBounds;

    private void FindSurroundings()
    {
        ManagerRunner runner = ManagerRunner.FindManagerRunner(GameObject.Scene)!;
        _roomManager = runner.GetManager<RoomManager>();
        _menuManager = runner.GetManager<MenuManager>();
        _fingers = runner.GetManager<InputManager>();
        _canvas = _overlay.GetRequiredComponent<Canvas>();
        _hookManager = GetComponentBelow<CorvelleMGHookManager>()!;
        _eye = Camera.Main!.Transform;
        _room = _roomManager?.CurrentRoom;
        if (_room is not null) roomXLimits = new Vector2(_room.LeftLimit, _room.RightLimit);
        if (_room?.Name == SHIP) _room.disableSlide = false;
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    private void Socket_OnReceived(SocketBase seat, SocketHandlerBase item)
    {
        character = seat.GetComponentBelow<CharacterController>();
        if (character is not null && !IsAway) StartRoutine(IE_SetOut());
    }

    private void Socket_OnRemoved(SocketBase seat, SocketHandlerBase item) => character = null;

    private IEnumerator IE_SetOut()
    {
        yield return Wait.NextFrame; // a save also ends the way to a seat: it must find the game at rest
        menuCharacter = _menuManager?.menuCharacter;
        menuCharacter?.HideInstant(force: true); // open, it has lowered the camera
        yield return Wait.NextFrame;
        if (character.OrNone() is not { } fisher) yield break;
        _isLeaving = false;
        _outing.Begin(); // nothing pops up on the way either, or between two rounds
        fisher.GetComponentBelow<ContextMenu>(includeInactive: true)?.Close();
        fisher.GetRequiredComponent<Draggable>().IsEnabled = false;

        _fingers?.ToggleInputs(active: false, drop: true);
        menuCharacter?.Hide();
        _room?.disableSlide = true;
        cameraBounds = ComponentExtensions.CalculateMainCameraBounds(); // a window can have been resized
        StartRoutine(IE_MoveBasket(up: true));
        StartRoutine(IE_MoveCamera(up: true));
    }

    private IEnumerator IE_MoveBasket(bool up)
    {
        _motor?.Play();
        Vector3 start = basket.PositionXY.WithZ(0);
        Vector3 end = start with { Y = up ? basketYPosLimits.Y : basketYPosLimits.X };
        yield return Progress.Over(liftAnimationDuration, way => basket.Position = Vector3.Lerp(start, end, way));
        _motor?.Stop();
    }

    // It is above the basket half way.
    private IEnumerator IE_MoveCamera(bool up)
    {
        _overlay.FadeAmbientSound(fadeIn: !up);
        Vector2 start = _eye.PositionXY;
        var end = new Vector2(roomXLimits.X + cameraBounds.Width / 2, up ? cameraYPosLimits.Y : cameraYPosLimits.X);
        yield return Progress.Over(liftAnimationDuration, way =>
            _eye.PositionXY = new Vector2(Maths.Lerp(start.X, end.X, 2 * way), Maths.Lerp(start.Y, end.Y, way)));
        if (!up) PutAllBackIntoTheWater();
        if (up) BeginFishing();
        else GiveBackTheRoom();
    }

    private void BeginFishing()
    {
        _fingers?.ToggleInputs(active: true, drop: true); // first: whatever fails after that, the exit works
        StartGame();
        _canvas.IsEnabled = true;
        if (character.OrNone()?.socketData.handLeft.OrNone() is { } hand) HandOver(hand);
    }

    private void HandOver(Socket hand)
    {
        SocketHandlerBase rod = fishingRod.GetRequiredComponent<SocketHandlerBase>();
        _hand = hand;
        _wasHandFree = hand.IsEnabled;
        hand.IsEnabled = true;
        rod.DiscardFromCurrentSocket(drop: false);
        if (!hand.TryToReceive(rod, setting: ReceivingSetting.DisableTweens)) PutRodBack(); // full: it fishes from the basket's edge
    }

    private void PutRodBack()
    {
        SocketHandlerBase rod = fishingRod.GetRequiredComponent<SocketHandlerBase>();
        if (rod.CurrentSocket == dummyFishingRodSocket) return;
        rod.DiscardFromCurrentSocket(drop: false);
        _hand.OrNone()?.IsEnabled = _wasHandFree;
        dummyFishingRodSocket.TryToReceive(rod, setting: ReceivingSetting.DisableTweens);
        fishingRod.Transform.LocalPosition = Vector3.Zero;
    }

    private void PutAllBackIntoTheWater()
    {
        foreach (Tween scaler in fishScalers) scaler.Kill();
        fishScalers.Clear();
        foreach (CorvelleMGWaterItem item in GetComponentsBelow<CorvelleMGWaterItem>(includeInactive: true)) item.ResetFish();
    }

    private void GiveBackTheRoom()
    {
        if (IsPlaying) base.StopGame(score, highScore);
        _outing.End();
        _fingers?.ToggleInputs(active: true, drop: true);
        menuCharacter.OrNone()?.GameObject.IsActiveSelf = true;
        _room?.disableSlide = false;
        character.OrNone()?.GetComponent<Draggable>()?.IsEnabled = true;
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (!IsAway) return;
        StopRound();
        StopAllRoutines();
        PutRodBack();
        _canvas.IsEnabled = false;
        _overlay.FadeAmbientSound(fadeIn: true);
        basket.Position = new Vector3(basket.X, basketYPosLimits.X, 0);
        if (_eye.Y > cameraYPosLimits.X)
            _eye.PositionXY = new Vector2(roomXLimits.X + cameraBounds.Width / 2, cameraYPosLimits.X);
        GiveBackTheRoom();
    }
}
