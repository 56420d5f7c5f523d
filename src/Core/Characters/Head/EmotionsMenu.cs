namespace Framework.Extensions;

/// <summary>
/// The ring of buttons that opens around a tapped person. Some of them choose a mood, and the others take off a garment. While the ring is
/// open, it stays where it is, even if the person is moved.
/// </summary>
internal sealed class EmotionsMenu
{
    private const float USUAL_DURATION = -1; // tells the menu to close as slowly as it always does
    private const float SLIDE_SECONDS = 0.3f; // in which the view slides

    private static readonly Vector2 _margin = new(0.48f); // units from the middle of a button to the edge of the screen

    private readonly ContextMenu _ring;
    private readonly Transform _person;
    private readonly int _firstClothesButton; // the index of the button that follows those for moods

    /// <param name="moodCount">How many buttons of the ring choose a mood. They are its first ones.</param>
    public EmotionsMenu(ContextMenu ring, Transform person, int moodCount)
    {
        _ring = ring;
        _person = person;
        _firstClothesButton = moodCount;
        ring.OnMenuOpen += WhenOpened;
        ring.OnMenuClose += ReparentEmotionsMenu;
    }

    private ContextMenu? Menu => _ring.OrNone(); // null once the ring is destroyed, which may be before its person is

    /// <summary>Ends the menu together with its person.</summary>
    public void Release()
    {
        _ring.OnMenuOpen -= WhenOpened;
        _ring.OnMenuClose -= ReparentEmotionsMenu;
        if (Menu is { Transform.Parent: null } open) Object.Destroy(open.GameObject); // an open menu is no part of the person
    }

    /// <summary>Sets whether a tap opens the menu. An open one stays open.</summary>
    public void AllowOpening(bool isAllowed) => Menu?.IsEnabled = isAllowed;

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

    /// <summary>Hides the menu, so that nothing can open it, or makes it available again.</summary>
    public void SetActive(bool active)
    {
        if (active) Menu?.Close(); // only if it is available already: a hidden menu doesn't close, and appears again as it was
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
        Transform body = _person.GetChild(0);
        _ring.SetNullParent();
        _ring.Transform.PositionXY += body.LocalXY; // in water, the body floats above the person's place
        if (Camera.Main == null) return;

        // The view slides towards the buttons that are outside of it. Only if the room ends too soon does the menu itself move sideways.
        Vector2 wayIntoView = FindWayIntoView();
        float viewShift = SlideViewBy(-wayIntoView.X); // to the right if the menu would have to move to the left
        float restOfWay = wayIntoView.X + viewShift;
        _ring.Transform.PositionXY += new Vector2(restOfWay, wayIntoView.Y);
    }

    /// <summary>Returns how far the menu would have to move for every button to be within the view.</summary>
    private Vector2 FindWayIntoView()
    {
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Vector2 rightAndUp = default;
        Vector2 leftAndDown = default;
        foreach (ContextMenuModule module in _ring.modules)
        {
            if (!module.enabled || module.interactionBase.OrNone()?.Transform.Parent is not { } buttonParent) continue;
            Vector2 button = Vector3.Transform(module.position, buttonParent.LocalToWorld).XY(); // where the button will be when it is out
            Vector2 inward = Vector2.Clamp(button, view.Min + _margin, view.Max - _margin) - button;
            rightAndUp = Vector2.Max(rightAndUp, inward);
            leftAndDown = Vector2.Min(leftAndDown, inward);
        }
        return rightAndUp + leftAndDown; // one of them is 0 in each direction, because the ring is smaller than the view
    }

    /// <summary>Slides the view sideways, as far as the room goes.</summary>
    /// <returns>How far the view slides, in units. To the left, this is negative.</returns>
    private static float SlideViewBy(float distance)
    {
        if (distance == 0 || ManagerRunner.Find<RoomManager>() is not { CurrentRoom: { disableSlide: false } room } rooms) return 0;
        if (room.useCurvesForCameraMovement || rooms.GameCameraController.isMenuCharacterOpen) return 0;

        float viewX = Camera.Main!.Transform.X;
        float halfWidth = ComponentExtensions.CalculateMainCameraBounds().Size.X / 2;
        (float leftEnd, float rightEnd) = room.FindEndsAround(viewX);

        // A view that is already beyond these limits stays where it is.
        float leftmostX = MathF.Min(leftEnd + halfWidth, viewX);
        float rightmostX = MathF.Max(rightEnd - halfWidth, viewX);
        float targetX = Math.Clamp(viewX + distance, leftmostX, rightmostX);
        if (targetX != viewX) rooms.GameCameraController.TweenCamera(targetX, sendEvents: false, SLIDE_SECONDS);
        return targetX - viewX;
    }
}
