namespace Framework.Custom;

// This part of the cauldron is about the recipe book on the stand beside it. A book has two pages with a recipe each. A tap turns to the
// other page, as long as the creature of that page has not been called.
public partial class CorvelleSecondCauldron
{
    private Action? _stopListeningToBook;

    private int OtherPage => pageNumber == FIRST_PAGE ? SECOND_PAGE : FIRST_PAGE;

    /// <summary>Opens a book that was put onto the stand. If nothing is left to brew from the book, it falls off again.</summary>
    private void OpenBook(SocketHandlerBase book)
    {
        currentBook = FindRecipes(book.Name);
        currentBook?.ReopenPages(); // the child may have thrown a creature away since the book was here last
        if (currentBook is null || currentBook.AreAllPagesDone)
        {
            BookStand.TryToRemove(book, drop: true);
            return;
        }

        if (currentBook.CheckIfDone(pageNumber)) pageNumber = OtherPage;
        bookOpens?.Execute();
        ShowOpenBook(book.GetComponent<Draggable>());
        StartFloatingAnimation();
        ShowIngredients(book.Name);
        SetMouthOpen(true);
    }

    /// <summary>Opens the book that lay on the stand when the room was saved. After a load, the stand raises no event for it.</summary>
    private void GoOnReading(Draggable book)
    {
        currentBook = FindRecipes(book.Name); // what was loaded into the field is a copy, which isn't in the list of books
        ShowOpenBook(book);
        ShowIngredients(book.Name);
        foreach (CauldronIngredientAccepted ingredient in currentBook?.GetIngredientList(pageNumber) ?? [])
        {
            if (ingredient.accepted && FindPicture(ingredient.ingr) is { } picture) HideFloatingIngredient(picture);
        }
    }

    /// <summary>Hides the open book and the ingredients, when the book has left the stand.</summary>
    private void CloseBook(SocketHandlerBase book)
    {
        _stopListeningToBook?.Invoke();
        _stopListeningToBook = null;
        book.GetComponent<Draggable>()?.draggableCollider.IsEnabled = true; // it is off while the cauldron brews
        bookAnimation.GameObject.IsActiveSelf = false;

        BookIngredients? recipes = FindRecipes(book.Name);
        if (recipes?.IsAnyPageDone == false) recipes.ClearIngredients(); // the child begins both recipes anew next time

        StopFloatingAnimation();
        HideFloatingIngredients();
        currentBook = null;
        SetMouthOpen(false);
    }

    /// <summary>Turns to the other page, unless its recipe is done.</summary>
    private void TurnPage()
    {
        if (BookOnStand is not { } book) return;
        currentBook = FindRecipes(book.Name);
        currentBook?.ReopenPages(); // the child may have thrown the other creature away meanwhile
        bool hasOtherRecipe = currentBook?.CheckIfDone(OtherPage) == false;
        if (!hasOtherRecipe) return;

        ShowPage(); // the leaf may still be turning
        pageNumber = OtherPage;
        bookAnimation.ExecuteRevert();
        ShowIngredients(book.Name);
    }

    private void DropBook()
    {
        if (BookStand.GetComponentBelow<SocketHandlerBase>() is { } book) BookStand.TryToRemove(book, drop: true);
        HideFloatingIngredients();
    }

    private void ShowOpenBook(Draggable? book)
    {
        _stopListeningToBook = WhenTapped(book, TurnPage);
        bookAnimation.GameObject.IsActiveSelf = true;
        ShowPage();

        // The film may contain pictures of several books. One that has the name of a book is shown only for that book.
        foreach (GameObject frame in bookAnimation.gameObjects)
        {
            foreach (Transform picture in frame.Transform.Children)
            {
                if (FindRecipes(picture.Name) is { } owner) picture.GameObject.IsActiveSelf = owner == currentBook;
            }
        }
    }

    /// <summary>Shows the open page at once, and makes the film ready to turn from there to the other page.</summary>
    private void ShowPage()
    {
        bool isFirst = pageNumber == FIRST_PAGE;
        int frame = isFirst ? 0 : bookAnimation.AnimationStatesCount - 1;
        bookAnimation.ResetAnimation(updateVisualState: false);
        bookAnimation.Display(frame, newDirection: isFirst ? 1 : -1);
    }

    /// <summary>Sets whether a finger can take the book off the stand.</summary>
    private void SetBookFree(bool isFree) => BookOnStand?.draggableCollider.IsEnabled = isFree;
}
