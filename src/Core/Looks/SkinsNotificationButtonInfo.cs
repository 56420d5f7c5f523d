namespace Framework.Core;

/// <summary>The button that shows where in a room furniture can change its look, and what this button is made of.</summary>
/// <param name="button">The button itself, once it is made.</param>
/// <param name="menuButton">The template from which the button is made.</param>
/// <param name="skinsAreHiddenSprite">The button's picture while the icons beside the furniture are hidden.</param>
/// <param name="skinsAreVisibleSprite">The button's picture while they are shown.</param>
/// <param name="notificationSprite">The picture of the badge that tells of a new skin.</param>
public record SkinsNotificationButtonInfo(
    Button? button, Button? menuButton, Sprite? skinsAreHiddenSprite, Sprite? skinsAreVisibleSprite, AudioClip? buttonSound,
    Sprite? notificationSprite);
