namespace Framework.Extensions;

/// <summary>Gives a person's skin another colour for a while.</summary>
internal sealed class TintingSpell(CharacterController person, Color color) : Spell(person)
{
    private const float TINTING_SECONDS = 1; // and again as long to fade
    private const float TINTED_SECONDS = 6;

    public override IEnumerator IE_Run()
    {
        Color ownColor = Person.skinColor;
        yield return Progress.Over(TINTING_SECONDS, share => ShowSkin(Color.Lerp(ownColor, color, share)));
        yield return Wait.Seconds(TINTED_SECONDS);
        yield return Progress.Over(TINTING_SECONDS, share => ShowSkin(Color.Lerp(color, ownColor, share)));
    }

    public override void Undo() => Person.ResetSkinColor();

    private void ShowSkin(Color shown) => Person.SetSkinColor(shown, save: false);
}
