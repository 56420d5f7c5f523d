namespace Framework.Extensions;

/// <summary>
/// The ring of buttons that opens around a tapped person. Some of them choose a mood, and the others take off a garment. While the ring is
/// open, it stays where it is, even if the person is moved.
/// </summary>
internal sealed class EmotionsMenu
{
    private const float USUAL_DURATION = -1; // tells the menu to close as slowly as it always does
    private const float SLIDE_SECONDS = 0.3f; // of the view

    private static readonly Vector2 _margin = new(0.48f); // units from the middle of a button to the edge of the screen

    private readonly ContextMenu _emotionsContextMenu;
    private readonly Transform _person;
    private readonly int _firstClothesButton; // the index of the button that follows those for moods

    public EmotionsMenu(ContextMenu menu, Transform person, int moods)
    {
        _emotionsContextMenu = menu;
        _person = person;
        _firstClothesButton = moods;
        menu.OnMenuOpen += WhenOpened;
        menu.OnMenuClose += ReparentEmotionsMenu;
    }

    public bool CanOpen { set => Menu?.IsEnabled = value; }

    private ContextMenu? Menu => _emotionsContextMenu.OrNone();

    /// <summary>Ends the menu together with its person.</summary>
    public void Release()
    {
        _emotionsContextMenu.OnMenuOpen -= WhenOpened;
        _emotionsContextMenu.OnMenuClose -= ReparentEmotionsMenu;
        if (Menu is { Transform.Parent: null } open) Object.Destroy(open.GameObject); // an open menu is no part of the person
    }

    public void Close()
    {
        if (Menu is { isOpen: true } open) open.Close();
    }

    /// <summary>Closes the menu even if it is still opening or is switched off.</summary>
    public void CloseForced(bool silent)
    {
        if (Menu is not { } menu) return;
        bool couldOpen = menu.IsEnabled;
        menu.IsEnabled = true; // a menu that is off doesn't close, and would stay open over a sleeper
        menu.Close(USUAL_DURATION, force: true, silent);
        menu.IsEnabled = couldOpen;
    }

    public void SetActive(bool active)
    {
        if (active) Menu?.Close();
        Menu?.GameObject.IsActiveSelf = active;
    }

    /// <summary>Makes the menu a part of its person again, so that it moves with them.</summary>
    public void ReparentEmotionsMenu()
    {
        if (Menu?.Transform is not { } menu) return;
        if (menu.Parent != _person) menu.SetParent(_person);
        menu.LocalPosition = default;
        menu.LocalRotation = Quaternion.Identity;
        menu.LocalScale = Vector3.One;
    }

    /// <summary>Shows a button for each kind of garment that the person wears, and hides the others.</summary>
    public void OfferToTakeOff(bool babySuit, bool shirt, bool jacket, bool pants)
    {
        // Content adds the buttons in this order.
        ReadOnlySpan<bool> isWorn = [babySuit, shirt, jacket, pants];
        for (int i = 0; i < isWorn.Length; i++)
            Menu?.ChangeButtonState(_firstClothesButton + i, enabled: isWorn[i], active: isWorn[i]);
    }

    private void WhenOpened()
    {
        _emotionsContextMenu.SetNullParent();
        _emotionsContextMenu.Transform.PositionXY += _person.GetChild(0).LocalXY; // in water, people float above their place
        if (Camera.Main == null) return;

        Vector2 way = FindWayIntoView();
        way.X += SlideViewBy(-way.X); // the menu has to move the less, the more the view slides
        _emotionsContextMenu.Transform.PositionXY += way;
    }

    /// <summary>Returns how far the menu would have to move for every button to be within the view.</summary>
    private Vector2 FindWayIntoView()
    {
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Vector2 rightAndUp = default;
        Vector2 leftAndDown = default;
        foreach (ContextMenuModule module in _emotionsContextMenu.modules)
        {
            if (!module.enabled || module.interactionBase.OrNone()?.Transform.Parent is not { } ring) continue;
            Vector2 button = Vector3.Transform(module.position, ring.LocalToWorld).XY();
            Vector2 inward = Vector2.Clamp(button, view.Min + _margin, view.Max - _margin) - button;
            rightAndUp = Vector2.Max(rightAndUp, inward);
            leftAndDown = Vector2.Min(leftAndDown, inward);
        }
        return rightAndUp + leftAndDown;
    }

    /// <summary>
    /// Slides the view sideways, as far as the room goes. Whatever is missing, the menu moves away from its person, and may cover their
    /// face.
    /// </summary>
    /// <returns>How far the view slides, in units. To the left, this is negative.</returns>
    private static float SlideViewBy(float distance)
    {
        if (distance == 0 || ManagerRunner.Find<RoomManager>() is not { CurrentRoom: { disableSlide: false } room } rooms) return 0;
        if (room.useCurvesForCameraMovement || rooms.GameCameraController.isMenuCharacterOpen) return 0;

        float viewX = Camera.Main!.Transform.X;
        float halfWidth = ComponentExtensions.CalculateMainCameraBounds().Size.X / 2;
        (float leftEnd, float rightEnd) = room.FindEndsAround(viewX);
        float leftmostX = MathF.Min(leftEnd + halfWidth, viewX);
        float rightmostX = MathF.Max(rightEnd - halfWidth, viewX);
        float targetX = Math.Clamp(viewX + distance, leftmostX, rightmostX);
        if (targetX != viewX) rooms.GameCameraController.TweenCamera(targetX, sendEvents: false, SLIDE_SECONDS);
        return targetX - viewX;
    }
}
