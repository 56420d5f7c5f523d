namespace Framework.UI;

// Shows where to find somebody who has just left the room, such as by a jump off the pirate ship: in the people strip, which this menu
// opens.
public partial class MenuMain
{
    private const float JUMP_SIZE = 0.4f; // how much the button grows, as a share of its size
    private const int JUMPS = 6;
    private const float JUMPING_SECONDS = 1.6f; // for all jumps together
    private const float POINTING_SECONDS = 3;

    private Sprite? _usualPicture; // of the menu's button; null unless the button shows another one

    /// <summary>Makes the menu's button jump for a while, and gives it the picture of a category of the people strip meanwhile.</summary>
    /// <param name="category">Nothing happens if no button of the menu opens this category.</param>
    public void PointTo(int category)
    {
        if (!IsActiveAndEnabled || category is < 0 or >= CHARACTER_BUTTONS_COUNT) return;
        if (mainMenuButton.OrNone()?.GetComponent<Image>() is not { } button) return;

        StopPointing();
        _usualPicture = button.Sprite;
        button.Sprite = GetModuleAt(category).interactionBase.OrNone()?.GetComponent<Image>()?.Sprite;
        button.Transform.PunchScale(new Vector3(JUMP_SIZE), JUMPING_SECONDS, JUMPS, elasticity: 0);
        SoundManager.GetSoundManager()?.Play(_contextMenu!.openClip);
        CallLater(nameof(StopPointing), POINTING_SECONDS);
    }

    public void StopPointing()
    {
        CancelCalls(nameof(StopPointing));
        if (_usualPicture == null || mainMenuButton.OrNone()?.GetComponent<Image>() is not { } button) return;
        button.Transform.KillTweens(complete: true);
        button.Sprite = _usualPicture;
        _usualPicture = null;
    }
}
