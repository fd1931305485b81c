/*
 * Numbers the languages in the order of Texts' words per key.
 */
namespace Engine;

public enum Language { English, Chinese }
