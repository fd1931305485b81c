/*
 * Gives the signature of listeners that InputButtonClickRegisterInfo ties to clicks.
 */
namespace Game;

public delegate void InputEventHandle(InputUIOnClickEvent happened);
