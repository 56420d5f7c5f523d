using LanguageLocalization.Core;

namespace Framework.Core;

public partial class DailyGiftMenu
{
    // Where each picture of a card is among all pictures below it. Content must build every card in this order.
    private const int ICON_BG_INDEX = 0;
    private const int ICON_FX_INDEX = 1;
    private const int ICON_IMAGE_INDEX = 2;
    private const int ICON_CHECK_INDEX = 3;

    /// <summary>The card of one day in the window: a background with a shine, the picture of the gift, a check mark and a label.</summary>
    [NotSaved]
    public class Icon
    {
        public readonly Text? text;
        public readonly List<Image> images;
        public readonly LocalizedText? localization; // of the text

        /// <param name="day">The object of the background. The other parts are below it.</param>
        public Icon(Transform day)
        {
            text = day.GetComponentBelow<Text>(includeInactive: true);
            images = day.GetComponentsBelow<Image>(includeInactive: true);
            localization = text?.GetComponent<LocalizedText>();
        }

        public Image Background => images[ICON_BG_INDEX];

        /// <summary>Turns behind the gift while it is revealed, and is hidden otherwise.</summary>
        public Image Shine => images[ICON_FX_INDEX];

        public Image Picture => images[ICON_IMAGE_INDEX];

        public Image Check => images[ICON_CHECK_INDEX];

        /// <summary>Shows or hides the card, apart from the shine and the check mark.</summary>
        public void SetDrawn(bool isDrawn)
        {
            Picture.IsEnabled = isDrawn;
            Background.IsEnabled = isDrawn;
            text?.IsEnabled = isDrawn;
        }

        /// <param name="index">Which of <see cref="images"/> gets the sprite.</param>
        public void SetSprite(Sprite? sprite, int index) => images.ElementAtOrDefault(index)?.Sprite = sprite;

        /// <summary>Gives the card its pictures and its label.</summary>
        /// <param name="labelKey">The key of the label's text in the language files.</param>
        public void Show(Sprite? background, Sprite? gift, float giftScale, string labelKey)
        {
            SetSprite(background, ICON_BG_INDEX);
            SetSprite(gift, ICON_IMAGE_INDEX);
            Picture.SetNativeSize();
            Picture.Transform.LocalScale = new Vector3(giftScale);
            localization?.Key = labelKey;
        }

        /// <summary>
        /// Reveals the gift: the card grows and settles in front of a turning shine, which appears and vanishes again. Call this only on a
        /// copy of a card, as the label is destroyed.
        /// </summary>
        /// <returns>The movement of the card.</returns>
        public Tween Reveal(float seconds)
        {
            Destroy(text?.GameObject);
            Transform shine = Shine.Transform;
            shine.LocalScale = Vector3.Zero;
            shine.LocalAngle = 0;
            shine.GameObject.IsActiveSelf = true;
            shine.PunchScale(new Vector3(2), seconds, vibrato: 1, elasticity: 1);
            shine.TweenLocalRotation(-180, seconds, mode: RotateMode.FullWay);
            return Background.Transform.PunchScale(Vector3.One, seconds, vibrato: 3, elasticity: 0.3f);
        }
    }
}
