namespace Framework.Extensions.Pets;

/// <summary>It can look cross.</summary>
[Saved]
public class PetRabbit : DefaultPet
{
    public SpriteRenderer eyesRenderer = null!;
    public SpriteRenderer eyeborwsRenderer = null!;
    public Sprite defaultEyesSprite = null!;
    public Sprite angryEyesSprite = null!;
    public Sprite defaultMouthSprite = null!;
    public Sprite angryMouthSprite = null!;
    public Sprite defaultEyebrowSprite = null!;
    public Sprite angryEyebrowSprite = null!;

    public void SetToAngryVisualState()
    {
        Show(angryEyesSprite, angryEyebrowSprite, angryMouthSprite);
        petBlinkBehaviour?.StopBlinking();
    }

    public void SetToDefaultVisualState()
    {
        Show(defaultEyesSprite, defaultEyebrowSprite, defaultMouthSprite);
        petBlinkBehaviour?.StartBlinking();
    }

    private void Show(Sprite eyes, Sprite eyebrows, Sprite lips)
    {
        eyesRenderer.OrNone()?.Sprite = eyes;
        eyeborwsRenderer.OrNone()?.Sprite = eyebrows;
        mouth.OrNone()?.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.Sprite = lips; // hidden while it eats
    }
}
