namespace Framework.Extensions;

/// <summary>A person's ring of moods and of garments to take off. While it is open it stays put.</summary>
internal sealed class EmotionsMenu
{
    private const float USUAL_DURATION = -1; // seconds
    private const float VIEW_SLIDES_FOR = 0.3f; // seconds

    private static readonly Vector2 _margin = new(0.48f); // units from the middle of a button to the edge of the screen

    private readonly ContextMenu _emotionsContextMenu;
    private readonly Transform _person;
    private readonly int _emotionsStartIndexInContextMenu; // the first button after the moods

    public EmotionsMenu(ContextMenu menu, Transform person, int moods)
    {
        _emotionsContextMenu = menu;
        _person = person;
        _emotionsStartIndexInContextMenu = moods;
        menu.OnMenuOpen += Detach;
        menu.OnMenuClose += ReparentEmotionsMenu;
    }

    public bool CanOpen { set => Menu?.IsEnabled = value; }

    private ContextMenu? Menu => _emotionsContextMenu.OrNone();

    /// <summary>The person is gone, and an open menu goes too.</summary>
    public void Release()
    {
        _emotionsContextMenu.OnMenuOpen -= Detach;
        _emotionsContextMenu.OnMenuClose -= ReparentEmotionsMenu;
        if (Menu is { Transform.Parent: null } open) Object.Destroy(open.GameObject);
    }

    public void Close()
    {
        if (Menu is { isOpen: true } open) open.Close();
    }

    public void CloseForced(bool silent)
    {
        // A menu that was switched off takes no orders, and would hang open over a sleeper.
        if (Menu is not { } menu) return;
        bool couldOpen = menu.IsEnabled;
        menu.IsEnabled = true;
        menu.Close(USUAL_DURATION, force: true, silent);
        menu.IsEnabled = couldOpen;
    }

    public void SetActive(bool active)
    {
        if (active) Menu?.Close();
        Menu?.GameObject.IsActiveSelf = active;
    }

    public void ReparentEmotionsMenu()
    {
        if (Menu?.Transform is not { } menu) return;
        if (menu.Parent != _person) menu.SetParent(_person);
        menu.LocalPosition = default;
        menu.LocalRotation = Quaternion.Identity;
        menu.LocalScale = Vector3.One;
    }

    /// <param name="isWorn">Baby suit, shirt, jacket, pants.</param>
    public void OfferToTakeOff(ReadOnlySpan<bool> isWorn)
    {
        for (int i = 0; i < isWorn.Length; i++)
            Menu?.ChangeButtonState(_emotionsStartIndexInContextMenu + i, isWorn[i], isWorn[i]);
    }

    // Round somebody at the edge of the screen, every button can be pressed.
    private void Detach()
    {
        _emotionsContextMenu.SetNullParent();
        _emotionsContextMenu.Transform.PositionXY += _person.GetChild(0).LocalXY; // in water people float above their place
        if (Camera.Main == null) return;

        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Vector2 forth = default;
        Vector2 back = default;
        foreach (ContextMenuModule module in _emotionsContextMenu.modules)
        {
            if (!module.enabled || module.interactionBase.OrNone()?.Transform.Parent is not { } ring) continue;
            Vector2 button = Vector3.Transform(module.position, ring.LocalToWorld).XY();
            Vector2 inward = Vector2.Clamp(button, view.Min + _margin, view.Max - _margin) - button;
            forth = Vector2.Max(forth, inward);
            back = Vector2.Min(back, inward);
        }
        Vector2 way = forth + back;
        way.X += SlideViewBy(-way.X);
        _emotionsContextMenu.Transform.PositionXY += way;
    }

    /// <summary>The view gives way first, as far as the room goes, or a button would cover the person's face.</summary>
    /// <returns>How far it does.</returns>
    private static float SlideViewBy(float step)
    {
        if (step == 0 || ManagerRunner.Find<RoomManager>() is not { CurrentRoom: { disableSlide: false } room } rooms) return 0;
        if (room.useCurvesForCameraMovement || rooms.GameCameraController.isMenuCharacterOpen) return 0;

        float eye = Camera.Main!.Transform.X;
        float half = ComponentExtensions.CalculateMainCameraBounds().Size.X / 2;
        (float left, float right) = room.FindEndsAround(eye);
        float target = Math.Clamp(eye + step, MathF.Min(left + half, eye), MathF.Max(right - half, eye));
        if (target != eye) rooms.GameCameraController.TweenCamera(target, sendEvents: false, VIEW_SLIDES_FOR);
        return target - eye;
    }
}
