namespace Framework.UI;

/// <summary>The strip of people.</summary>
public class MenuCharacter : BaseMenuItem
{
    public Sprite? favOnSprite, favOffSprite;
    public bool isOpen;
    public Transform elementsParent = null!;

    public event Action<int>? OnOpened, OnClosed;

    public void Init(MenuManager menuManager) { }

    public void Show(int index, bool force) => OnOpened?.Invoke(index);

    public void Hide(bool force) => OnClosed?.Invoke(-1);

    public void HideInstant(bool force) => Hide(force);
}
