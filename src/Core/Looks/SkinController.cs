namespace Framework.Core;

/// <summary>
/// The chooser that opens over a piece of furniture. Two arrows go through the skins that the furniture can have, and a third button gives
/// it the one that is shown.
/// </summary>
[Saved]
public class SkinController : Behaviour
{
    public Clickable previousSkinButton = null!;
    public Clickable nextSkinButton = null!;
    public Clickable applySkinButton = null!;
    public SpriteRenderer skinPreviewIcon = null!;
    public FrameworkEvent? ShowNextSkin = new();
    public FrameworkEvent? ShowPreviousSkin = new();
    [NotSaved] public FrameworkEvent<SkinTag> SkinSelected = new();

    private OrderedDictionary<SkinTag, Sprite?> _itemSkins = []; // each with its picture
    private int _currentIndex;

    public event Action? OnShowNextSkin;
    public event Action? OnShowPreviousSkin;

    public event Action<SkinTag>? OnSkinSelected;

    protected override void WhenDestroyed() => ToggleEvents(add: false);

    /// <summary>Opens the chooser.</summary>
    /// <param name="itemSkins">The skins to choose from, each with its picture.</param>
    /// <param name="currentlyActiveSkin">The index of the skin that is shown first.</param>
    public void SetItemSkins(OrderedDictionary<SkinTag, Sprite?> itemSkins, int currentlyActiveSkin)
    {
        _itemSkins = itemSkins;
        _currentIndex = currentlyActiveSkin;
        Show();
        ToggleEvents(add: true);
    }

    /// <summary>Makes the buttons work, or stops this.</summary>
    public void ToggleEvents(bool add)
    {
        Toggle(previousSkinButton, PreviousSkinButton_onPointerUp);
        Toggle(nextSkinButton, NextSkinButton_onPointerUp);
        Toggle(applySkinButton, ApplySkinButton_onPointerUp);

        void Toggle(Clickable? button, Clickable.UpInputDelegate handler)
        {
            button?.onPointerUp -= handler;
            if (add) button?.onPointerUp += handler;
        }
    }

    public void ShowNext()
    {
        _currentIndex++;
        EventPair.Raise(OnShowNextSkin, ShowNextSkin);
        Show();
    }

    public void ShowPrevious()
    {
        _currentIndex--;
        EventPair.Raise(OnShowPreviousSkin, ShowPreviousSkin);
        Show();
    }

    /// <summary>Shows the picture of the current skin. After the last one comes the first.</summary>
    public void Show()
    {
        if (_itemSkins.Count == 0) return;
        if (_currentIndex < 0) _currentIndex = _itemSkins.Count - 1;
        else if (_currentIndex >= _itemSkins.Count) _currentIndex = 0;
        skinPreviewIcon.Sprite = _itemSkins.GetAt(_currentIndex).Value;
    }

    private void PreviousSkinButton_onPointerUp(UpInputData inputData) => ShowPrevious();

    private void NextSkinButton_onPointerUp(UpInputData inputData) => ShowNext();

    private void ApplySkinButton_onPointerUp(UpInputData inputData)
    {
        if (_itemSkins.Count == 0) return;
        SkinTag chosen = _itemSkins.GetAt(_currentIndex).Key;
        OnSkinSelected?.Invoke(chosen);
        SkinSelected.Invoke(chosen);
        ToggleEvents(add: false);
    }
}
