using Engine.Events;
using Engine.Input;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>Takes what the player types, from a tap on it until a tap elsewhere or Enter.</summary>
public class TextField : Control, IUpdate
{
    private string text = "";
    private bool isWriting;
    private int caret;

    public string Text
    {
        get => text;
        set
        {
            if (text != value)
            {
                text = value;
                caret = Math.Min(caret, text.Length);
                Changed.Raise();
            }
        }
    }

    /// <summary>Tells whether a text may stand in it, also one that is only half written.</summary>
    public Predicate<string> Accepts { get; set; } = static _ => true;

    /// <summary>Whether the player writes in it now.</summary>
    public bool IsWriting
    {
        get => isWriting;
        private set
        {
            isWriting = value;
            Changed.Raise();
        }
    }

    /// <summary>The next letter comes behind so many.</summary>
    public int Caret
    {
        get => caret;
        private set
        {
            caret = Math.Clamp(value, 0, text.Length);
            Changed.Raise();
        }
    }

    /// <summary>Raised when it looks different.</summary>
    public Event Changed { get; } = new();

    public override void PointerDown(Pointer pointer)
    {
        base.PointerDown(pointer);
        IsWriting = IsUsable;
        Caret = text.Length;
    }

    public void Update()
    {
        if (!isWriting)
        {
            return;
        }

        var input = Host.Current.Input;

        foreach (var character in input.Typed)
        {
            Replace(0, character.ToString());
        }

        MoveCaret(input);

        if (input.Take(Key.Enter) || (input.WasPressed(Key.MouseLeft) && State == ControlState.Normal))
        {
            IsWriting = false;
        }
    }

    protected override void SwitchedOff()
    {
        base.SwitchedOff();
        isWriting = false;
    }

    private void MoveCaret(PlayerInput input)
    {
        if (input.Take(Key.Erase) && caret > 0)
        {
            Caret--;
            Replace(1, "");
        }
        else if (input.Take(Key.Delete) && caret < text.Length)
        {
            Replace(1, "");
        }
        else if (input.Take(Key.Left))
        {
            Caret--;
        }
        else if (input.Take(Key.Right))
        {
            Caret++;
        }
        else if (input.Take(Key.Home))
        {
            Caret = 0;
        }
        else if (input.Take(Key.End))
        {
            Caret = text.Length;
        }
    }

    /// <summary>Puts letters in the place of some behind the caret.</summary>
    private void Replace(int count, string letters)
    {
        var changed = text.Remove(caret, count).Insert(caret, letters);

        if (Accepts(changed))
        {
            text = changed;
            Caret += letters.Length;
        }
    }
}
