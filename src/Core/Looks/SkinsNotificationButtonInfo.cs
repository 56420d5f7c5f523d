namespace Framework.Core;

/// <summary>The skins button, once it is made, and what it is made of.</summary>
public record SkinsNotificationButtonInfo(
    Button? button, Button? menuButton, Sprite? skinsAreHiddenSprite, Sprite? skinsAreVisibleSprite, AudioClip? buttonSound,
    Sprite? notificationSprite);
