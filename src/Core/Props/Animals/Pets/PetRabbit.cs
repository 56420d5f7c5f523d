namespace Framework.Extensions.Pets;

/// <summary>A rabbit. Unlike other pets, it can look angry, as it does while it is dirty.</summary>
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
        ShowFace(angryEyesSprite, angryEyebrowSprite, angryMouthSprite);
        petBlinkBehaviour?.StopBlinking();
    }

    public void SetToDefaultVisualState()
    {
        ShowFace(defaultEyesSprite, defaultEyebrowSprite, defaultMouthSprite);
        petBlinkBehaviour?.StartBlinking();
    }

    private void ShowFace(Sprite eyes, Sprite eyebrows, Sprite closedMouth)
    {
        eyesRenderer.OrNone()?.Sprite = eyes;
        eyeborwsRenderer.OrNone()?.Sprite = eyebrows;

        // The closed mouth is the first picture there. While the rabbit eats, it is hidden.
        SpriteRenderer? mouthRenderer = mouth.OrNone()?.GetComponentBelow<SpriteRenderer>(includeInactive: true);
        mouthRenderer?.Sprite = closedMouth;
    }
}
