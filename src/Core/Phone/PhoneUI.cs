namespace Framework.UI;

/// <summary>The phone on the screen.</summary>
public class PhoneUI : Behaviour
{
    /// <summary>The tasks that the round menu's phone button advertises until each was called once.</summary>
    public List<string> notificationTaskIds = [];

    public bool IsVisible => GameObject.IsActiveSelf;
}
