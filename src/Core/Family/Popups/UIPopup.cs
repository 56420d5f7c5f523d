using LanguageLocalization.Core;

namespace Framework.UI;

/// <summary>A popup with a message for grown-ups. The device's back key closes it.</summary>
public class UIPopup : UIObject
{
    public Text Message = null!;

    public override void Show()
    {
        base.Show();
        CloseOnBack(Hide);
    }

    public override void Hide()
    {
        OpenViews.Remove(this);
        base.Hide();
    }

    /// <summary>Changes the message.</summary>
    /// <param name="text">The key of a translated text if the message has a <see cref="LocalizedText"/>, and else the text itself.</param>
    public virtual void SetMessage(string text)
    {
        if (Message.GetComponent<LocalizedText>() is { } localized) localized.Key = text;
        else Message.Value = text;
    }

    /// <summary>
    /// Lets a button close the popup, instead of what the button did before. While the button can be seen, the back key does the same.
    /// </summary>
    /// <param name="closed">Is called after the popup has closed.</param>
    protected void CloseWith(Button button, Action? closed = null)
    {
        button.Clicked.RemoveAllListeners();
        button.Clicked.AddListener(() =>
        {
            Hide();
            closed?.Invoke();
        });
        CloseOnBack(() =>
        {
            if (button.GameObject.IsActiveSelf) button.Clicked.Invoke();
        });
    }

    // If the popup weren't among the open views, the back key would leave the room behind the popup, or the game.
    private void CloseOnBack(Action close)
    {
        OpenViews.Remove(this);
        OpenViews.Add(this, close);
    }
}
