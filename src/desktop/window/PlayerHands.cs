using System.Numerics;
using Engine.Input;
using Raylib_cs;

namespace Shaftwell.Desktop;

/// <summary>Passes what mouse and keyboard do on to the game.</summary>
internal sealed class PlayerHands(PlayerInput input)
{
    private static readonly (MouseButton Button, Key Key)[] Buttons =
        [(MouseButton.Left, Key.MouseLeft), (MouseButton.Right, Key.MouseRight)];

    private static readonly (KeyboardKey Board, Key Key)[] Keys =
    [
        (KeyboardKey.Escape, Key.Back), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.Backspace, Key.Erase),
        (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
    ];

    private Vector2 mouse = new(-1);

    public void Read()
    {
        ReadMouse();
        ReadKeys();

        for (var character = Raylib.GetCharPressed(); character > 0; character = Raylib.GetCharPressed())
        {
            if (character <= char.MaxValue)
            {
                input.Type((char)character);
            }
        }
    }

    private void ReadKeys()
    {
        foreach (var (board, key) in Keys)
        {
            Pass(key, isPressed: false, Raylib.IsKeyReleased(board));
        }

        // The queue also knows the keys that came up again within the same frame, which a slow one swallows otherwise.
        for (var pressed = Raylib.GetKeyPressed(); pressed > 0; pressed = Raylib.GetKeyPressed())
        {
            foreach (var (board, key) in Keys)
            {
                if ((int)board == pressed)
                {
                    Pass(key, isPressed: true, Raylib.IsKeyUp(board));
                }
            }
        }
    }

    private void ReadMouse()
    {
        // The window counts in units of the desktop, the game in pixels.
        var scale = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight())
            / new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
        var position = Raylib.GetMousePosition() * scale;

        if (position != mouse)
        {
            mouse = position;
            input.MoveMouse(position);
        }

        foreach (var (button, key) in Buttons)
        {
            Pass(key, Raylib.IsMouseButtonPressed(button), Raylib.IsMouseButtonReleased(button));
        }

        if (Raylib.GetMouseWheelMove() is var turn and not 0)
        {
            input.Scroll(turn);
        }
    }

    private void Pass(Key key, bool isPressed, bool isReleased)
    {
        if (isPressed)
        {
            input.Press(key);
        }

        if (isReleased)
        {
            input.Release(key);
        }
    }
}
