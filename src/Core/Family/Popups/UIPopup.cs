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
    /// Lets a button close the popup, and removes all other listeners of the button. The back key then does what the button does, or
    /// nothing while the button is hidden. This must be called after <see cref="Show"/>, which lets the back key just close the popup.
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

    /// <summary>
    /// Sets what the back key does while the popup is open. Without this, the key would leave the room behind the popup, or the game.
    /// </summary>
    private void CloseOnBack(Action close)
    {
        OpenViews.Remove(this); // an open view can be listed only once
        OpenViews.Add(this, close);
    }
}
