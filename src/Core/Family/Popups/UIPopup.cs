using LanguageLocalization.Core;

namespace Framework.UI;

/// <summary>A service screen with a message for the grown-ups.</summary>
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

    /// <summary>Shows a text, or the translation of it if the message is a localised one.</summary>
    public virtual void SetMessage(string text)
    {
        if (Message.GetComponent<LocalizedText>() is { } localized) localized.Key = text;
        else Message.Value = text;
    }

    /// <summary>From now on the button closes the popup and then calls back, and does nothing else.</summary>
    protected void CloseWith(Button button, Action? closed = null)
    {
        button.Clicked.RemoveAllListeners();
        button.Clicked.AddListener(() =>
        {
            Hide();
            closed?.Invoke();
        });
        CloseOnBack(() => { if (button.GameObject.IsActiveSelf) button.Clicked.Invoke(); });
    }

    // It outlives rooms: the key would else leave the room below it, or the game.
    private void CloseOnBack(Action close)
    {
        OpenViews.Remove(this);
        OpenViews.Add(this, close);
    }
}
