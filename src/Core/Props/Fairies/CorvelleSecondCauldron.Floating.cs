using Framework.Extensions;

namespace Framework.Custom;

// The pictures of what is still missing, which bob above the cauldron.
public partial class CorvelleSecondCauldron
{
    private void SetSpritesCorrectly(string bookName)
    {
        if (GetBook(bookName) is not { } book) return;
        List<CauldronIngredientAccepted> page = book.GetIngredientList(pageNumber);
        foreach ((int i, SpriteRenderer picture) in floatingIngredients.Index())
        {
            picture.Sprite = i < page.Count ? GetSpriteFromIngredients(page[i].ingr) : null;
            picture.GetComponentBelow<ParticleSystemEntity>()?.Play();
        }
    }

    private void DisableAcceptedIngredientFloater(Sprite ingredient)
    {
        foreach (SpriteRenderer picture in floatingIngredients)
        {
            if (picture.Sprite != ingredient) continue;
            picture.Sprite = null;
            picture.GetComponentBelow<ParticleSystemEntity>()?.Stop();
        }
    }

    private void StartFloatingAnimation()
    {
        foreach (SpriteRenderer picture in floatingIngredients)
        {
            picture.GameObject.IsActiveSelf = true;
            if (picture.Sprite == null) picture.GetComponentBelow<ParticleSystemEntity>()?.Stop();
            StartRoutine(FloatingAnimation(picture.Transform));
        }
    }

    private static IEnumerator FloatingAnimation(Transform picture)
    {
        float speed = Chance.Range(SLOWEST_BOB, FASTEST_BOB);
        Vector3 begin = picture.LocalPosition;
        Vector3 top = begin + new Vector3(0, BOBS_BY, 0);
        while (true)
        {
            for (float t = 0; t < 1;)
            {
                t += Time.Delta * speed;
                picture.LocalPosition = Maths.Lerp(begin, top, Math.Clamp(t, 0, 1));
                yield return Wait.NextFrame;
            }
            (begin, top) = (top, begin);
            yield return Wait.NextFrame;
        }
    }

    private void ResetPositions()
    {
        foreach ((int i, SpriteRenderer picture) in floatingIngredients.Index()) picture.Transform.LocalPosition = defaultPosition[i];
    }

    private void HideFloatingIngredients()
    {
        foreach (SpriteRenderer picture in floatingIngredients) picture.GameObject.IsActiveSelf = false;
    }
}
