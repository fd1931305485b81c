/*
 * Names the language change as a typed key for listeners.
 */
namespace Game;

public enum LanguageEventEnum { LanguageChange }
