namespace Framework.Core;

/// <summary>
/// The skins button, and what it is made of. The button shows an icon beside each piece of furniture that can change its look, and hides
/// the icons again.
/// </summary>
/// <param name="button">
/// The button itself. It is null until <see cref="SkinsNotificationsHandler"/> has made the button, and keeps a copy of this record with
/// it.
/// </param>
/// <param name="menuButton">The template from which the button is made.</param>
/// <param name="skinsAreHiddenSprite">The button's picture while the icons are hidden.</param>
/// <param name="skinsAreVisibleSprite">The button's picture while the icons are shown.</param>
/// <param name="buttonSound">Heard when the button is tapped.</param>
/// <param name="notificationSprite">The picture of the badge that tells of a new skin.</param>
public record SkinsNotificationButtonInfo(
    Button? button, Button? menuButton, Sprite? skinsAreHiddenSprite, Sprite? skinsAreVisibleSprite, AudioClip? buttonSound,
    Sprite? notificationSprite);
