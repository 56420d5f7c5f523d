namespace Framework.UI;

/// <summary>The popup for any message; a <see cref="UICloseButton"/> closes it.</summary>
[Saved]
public class UIPopupMessage : UIPopup;
