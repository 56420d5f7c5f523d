namespace Framework.UI;

// Its own button tells a child where to look for somebody.
public partial class MenuMain
{
    private const float JUMPS_BY = 0.4f; // of its size
    private const float JUMPS_FOR = 1.6f; // seconds
    private const float POINTS_FOR = 3; // seconds
    private const int JUMPS = 6;

    private Sprite? _ownPicture; // of the menu's button, while it shows another

    /// <summary>The menu's button jumps, with the picture of those people: whoever has just vanished is found there.</summary>
    public void PointTo(int category)
    {
        if (!IsActiveAndEnabled || category is < 0 or >= CHARACTER_BUTTONS_COUNT) return;
        if (mainMenuButton.OrNone()?.GetComponent<Image>() is not { } button) return;

        StopPointing();
        _ownPicture = button.Sprite;
        button.Sprite = GetModuleAt(category).interactionBase.OrNone()?.GetComponent<Image>()?.Sprite;
        button.Transform.PunchScale(new Vector3(JUMPS_BY), JUMPS_FOR, JUMPS, elasticity: 0);
        SoundManager.GetSoundManager()?.Play(_contextMenu.openClip);
        CallLater(nameof(StopPointing), POINTS_FOR);
    }

    public void StopPointing()
    {
        CancelCalls(nameof(StopPointing));
        if (_ownPicture == null || mainMenuButton.OrNone()?.GetComponent<Image>() is not { } button) return;
        button.Transform.KillTweens(complete: true);
        button.Sprite = _ownPicture;
        _ownPicture = null;
    }
}
