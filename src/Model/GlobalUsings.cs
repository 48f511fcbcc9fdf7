// The class library has types of the same names; the game means its own library's.
