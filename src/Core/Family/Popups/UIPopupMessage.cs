namespace Framework.UI;

/// <summary>A popup for any message, such as that there is no internet. It has a <see cref="UICloseButton"/>.</summary>
[Saved]
public class UIPopupMessage : UIPopup;
