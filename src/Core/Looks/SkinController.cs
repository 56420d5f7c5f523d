namespace Framework.Core;

/// <summary>
/// The chooser that opens over a piece of furniture. Two arrows page through the skins that the furniture has received, and a third button
/// gives it the one that is shown.
/// </summary>
/// <remarks>
/// Each event exists twice. Content wires <see cref="ShowNextSkin"/>, <see cref="ShowPreviousSkin"/> and <see cref="SkinSelected"/>, and
/// code subscribes to those whose names begin with "On".
/// </remarks>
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
    private int _currentIndex; // of the skin that is shown

    public event Action? OnShowNextSkin;
    public event Action? OnShowPreviousSkin;
    public event Action<SkinTag>? OnSkinSelected;

    protected override void WhenDestroyed() => ToggleEvents(add: false);

    /// <summary>Gives the chooser its skins, and makes its buttons work.</summary>
    /// <param name="itemSkins">The skins to choose from, each with its picture.</param>
    /// <param name="currentIndex">The index of the skin that is shown first.</param>
    public void SetItemSkins(OrderedDictionary<SkinTag, Sprite?> itemSkins, int currentIndex)
    {
        _itemSkins = itemSkins;
        _currentIndex = currentIndex;
        Show();
        ToggleEvents(add: true);
    }

    /// <summary>Begins or stops to listen to the buttons.</summary>
    public void ToggleEvents(bool add)
    {
        Toggle(previousSkinButton, PreviousSkinButton_onPointerUp);
        Toggle(nextSkinButton, NextSkinButton_onPointerUp);
        Toggle(applySkinButton, ApplySkinButton_onPointerUp);

        void Toggle(Clickable? button, Clickable.UpInputDelegate handler)
        {
            button?.onPointerUp -= handler; // also before adding, or a button might be listened to twice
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

    /// <summary>Shows the picture of the current skin. If the last step went beyond an end of the list, the other end is next.</summary>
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
        ToggleEvents(add: false); // the choice is made, and the chooser is about to close
    }
}
